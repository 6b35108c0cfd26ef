#pragma once

#include <map>
#include <string>

#include "core/types/SoftCurrencyType.h"

namespace analytics {

// A quest of the story was started or is complete.
struct DTOQuest {
    std::string taskId;
    std::string taskType;
    std::string taskActionId;
    std::map<core::SoftCurrencyType, int> currencySpent;
    int levelId = 0;
    bool locationUnlocked = false;  // nothing else is open where it belongs
    std::map<core::SoftCurrencyType, int> currencyBalance;
    std::string bundleVersion;
    int gameDay = 0;
    std::string location;  // the chapter
    std::string customizationId;
};

}  // namespace analytics
