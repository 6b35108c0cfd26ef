#pragma once

namespace tools {

// An action after which the board looks as before, so it isn't built anew.
struct IWithoutReload {};

}  // namespace tools
