#pragma once

#include <cstdint>

namespace tools {

// The code in the latest letter that this machine's server would have sent. Throws when none has
// come. Nobody says it aloud.
std::uint32_t NewestCode();

}  // namespace tools
