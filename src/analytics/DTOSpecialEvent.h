#pragma once

#include <string>
#include <vector>

#include "core/util/DateTimeUtils.h"

namespace analytics {

// So much of something that a live event gives.
struct SReward {
    std::string id;
    int amount = 0;
};

// A live event has brought something for a level. -1 is what its sender doesn't know.
struct DTOSpecialEvent {
    std::string taskId;        // the event
    std::string taskActionId;  // what has happened: "ReceivedReward"
    int levelId = 0;           // the next one of the main line
    int levelsTillNextReward = -1;
    int typeId = -1;
    int levelVer = -1;
    core::DateTime levelVerDate{};
    int bundleVer = 0;
    std::vector<SReward> rewards;
    int pandaBalanceLevel = -1;
    std::string abEventGroup;
};

}  // namespace analytics
