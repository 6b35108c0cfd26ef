#pragma once

#include <string>
#include <vector>

#include "analytics/AnalyticsBaseParameters.h"
#include "core/util/DateTimeUtils.h"

namespace analytics {

// A live event has brought something for a level. -1 is what its sender doesn't know.
struct DTOSpecialEvent {
    struct SReward {
        std::string id;
        int amount = 0;
    };

    std::string taskId;        // the event
    std::string taskActionId;  // what has happened: "ReceivedReward"
    int levelId = AnalyticsBaseParameters().levelId;
    int levelsTillNextReward = -1;
    int typeId = -1;
    int levelVer = -1;
    core::DateTime levelVerDate{};
    int bundleVer = MajorBundleVersion();
    std::vector<SReward> rewards;
    int pandaBalanceLevel = -1;
    std::string abEventGroup;

private:
    static int MajorBundleVersion();
};

}  // namespace analytics
