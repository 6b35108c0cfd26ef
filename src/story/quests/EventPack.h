#pragma once

#include "core/graph/ConditionNode.h"
#include "story/quests/BaseQuestPack.h"

namespace story {

// Quests beside the days of the story, which are only there while their conditions hold: during a
// live event, say.
class EventPack : public BaseQuestPack {
public:
    bool continueWhenAnyQuestComplete = true;  // who has begun may go on when they hold no more
    engine::Refs<core::ConditionNode> Conditions;

    void ReadXml(const engine::Xml& xml) override;
    std::vector<QuestGroup*> GetAvailableQuestGroups() override;  // none while it is locked

    bool IsEventPackUnlocked();
    void TryRunEventPack();  // starts what starts by itself

protected:
    const char* QuestLine() const override { return "Event"; }
};

// When which of those packs is open:
//
//     EventPackSettings
//       - summer
//         - SessionAttemptsConditionNode SessionAttempts 3
class EventPackSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:EventPackSettings";

    struct Stage {
        REFLECTED()
        std::string stageName;  // the pack's id
        std::vector<std::unique_ptr<core::ConditionNode>> condition;
    };
    std::vector<Stage> stage;

    static void SetCondition(EventPack& pack);
};

}  // namespace story
