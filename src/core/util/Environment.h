#pragma once

namespace core {

// Which game server a build talks to.
enum class Environment { Development, Production, Office };

}  // namespace core
