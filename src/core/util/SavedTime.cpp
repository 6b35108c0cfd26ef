/*
 * Pulls a saved moment in place to at most a given span after now, and returns its distance from
 * now.
 */
#include "core/util/SavedTime.h"

#include <algorithm>

#include "core/util/DateTimeUtils.h"

namespace core {

std::int64_t SavedTime::Left(std::int64_t& end, std::int64_t longest) {
    const std::int64_t now = DateTimeUtils::GetCurrentTime();
    // With now at 1000 and longest at 600, an end of 5000 becomes 1600, while one of 900 stays and
    // gives -100.
    end = std::min(end, now + longest);
    return end - now;
}

std::int64_t SavedTime::Since(std::int64_t& start) {
    // A span of 0 pulls a start in the future back to now, so the result is never negative.
    return -Left(start, 0);
}

}  // namespace core
