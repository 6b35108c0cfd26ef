#pragma once

namespace match3 {

// Whether a choice takes cells that lie on a belt.
enum class Belts { Allowed, Avoided };

}  // namespace match3
