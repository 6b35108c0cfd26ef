#include <algorithm>

#include "game/save/GlobalStorageController.h"
#include "game/save/SaveUserData.h"
#include "story/graph/ConditionActionNode.h"
#include "story/quests/QuestData.h"
#include "story/quests/Today.h"

namespace story {

// Whether a quest is complete. One that the story doesn't have is neither complete nor open.
class CompleteQuestConditionNode : public ConditionActionNode {
    REFLECTED(ConditionActionNode)

    std::string QuestName;
    bool isComplete = false;

    void Update() override {
        QuestSystem* quests = QuestSystem::Instance();
        const Quest* quest = quests ? quests->GetQuestByName(QuestName) : nullptr;
        _state = quest && quest->IsComplete() == isComplete;
    }
};

// Whether a quest of today is open.
class NextQuestConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    std::string NextQuestName;

    void Update() override {
        Day* day = Today();
        _state = day && std::ranges::any_of(day->GetAvailableQuests(), [this](const Quest* quest) {
                     return quest->Id == NextQuestName;
                 });
    }
};

// Which chapter is told. Before the story is read the save knows it.
class CurrentChapterConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    std::string ChapterName;

    void Update() override { _state = CurrentChapter() == ChapterName; }

private:
    static std::string CurrentChapter() {
        if (QuestSystem* quests = QuestSystem::Instance()) {
            return quests->CurrentChaperId;
        }
        auto save = game::DeviceSaves().GetLocalSaves();
        return save ? save->Get<QuestData>().currentChapter : "";
    }
};

FIELDS(CompleteQuestConditionNode, QuestName, isComplete)
FIELDS(NextQuestConditionNode, NextQuestName)
FIELDS(CurrentChapterConditionNode, ChapterName)

}  // namespace story
