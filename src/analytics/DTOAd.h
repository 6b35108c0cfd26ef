#pragma once

#include <string>

namespace analytics {

// What was to be had for a video.
struct DTOAd {
    std::string target;
    bool end = false;  // it was watched to the end
    std::string rewardType;
    int rewardCount = 0;
    std::string sourceTypeId;
    bool isDepositor = false;
    int levelId = 0;
};

}  // namespace analytics
