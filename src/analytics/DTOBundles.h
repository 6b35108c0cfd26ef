#pragma once

#include <cstdint>
#include <string>

namespace analytics {

// How the bundles of a start were loaded. Times are seconds since 1970.
struct DTOBundles {
    std::string buildVersion;
    std::string environment;
    std::string majorBundleVersion;
    std::string systemLanguage;
    std::int64_t startTime = 0;
    std::int64_t endTime = 0;
    std::int64_t duration = 0;
};

}  // namespace analytics
