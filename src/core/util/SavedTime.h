#pragma once

#include <cstdint>

namespace core {

// For moments that are saved. Somebody may put the clock back afterwards, or go on with another
// device whose clock is behind: then they lie in the future, and ten minutes would take days. So
// each look at such a moment brings it nearer where it has to, and nobody waits longer than once.
struct SavedTime {
    // Seconds until `end`, below 0 once it is over. It was never more than `longest` away.
    static std::int64_t Left(std::int64_t& end, std::int64_t longest);
    // Seconds since `start`.
    static std::int64_t Since(std::int64_t& start);
};

}  // namespace core
