#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/types/BaseData.h"
#include "engine/base/Json.h"

namespace story {

// How far the story has come. What is open follows from what is complete.
class QuestData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SQuest {
        REFLECTED()
        std::string Name;
        int State = 0;
        // Only of what is still being built: it was paid for.
        std::int64_t EndTime = 0;
        std::string TimedBuilding;

        std::string WriteJson() const;
        void ReadJson(const engine::Json& json);
    };

    std::string currentChapter = "training";
    int currentDay = 1;
    std::vector<SQuest> quests;

    void Update() override;
    void Apply() override;
};

}  // namespace story
