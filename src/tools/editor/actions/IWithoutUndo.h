#pragma once

namespace tools {

// An action that changes no level: there is nothing to be undone after it.
struct IWithoutUndo {};

}  // namespace tools
