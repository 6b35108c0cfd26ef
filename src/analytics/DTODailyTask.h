#pragma once

#include <string>

namespace analytics {

// A daily task has begun: which one, and for whom.
struct DTODailyTaskStart {
    std::string fullBundleVer;
    std::string taskId;
    int levelId = 0;  // the next one of the main line
    int complexity = 0;
    bool isDepositor = false;
    int maxProgress = 0;
};

// It was done, changed for another, or its time is over.
struct DTODailyTaskEnd {
    std::string fullBundleVer;
    std::string taskId;
    int levelId = 0;
    int complexity = 0;
    bool isDepositor = false;
    bool isCompleted = false;
    int maxProgress = 0;
    int progress = 0;
};

}  // namespace analytics
