#include "match3/board/FieldAssistant.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/mechanics/SeamlessMatch3MiniLogic.h"
#include "tools/testing/BaseTestObject.h"

namespace tools {

using match3::CollectLevelLogic;

// Takes a tester to the next part of a level whose parts are boards of their own.
class SwitchScreenButton : public BaseTestObject {
    REFLECTED(BaseTestObject)

    engine::Ref<engine::SceneObject> main;  // what is seen of it, in such a level

    void WhenEnabled() override;
    void OnButtonClick();

private:
    static match3::SeamlessMatch3MiniLogic* Parts();
    engine::Routine WaitForLevel();
};

FIELDS(SwitchScreenButton, main)
METHODS(SwitchScreenButton, OnButtonClick)

match3::SeamlessMatch3MiniLogic* SwitchScreenButton::Parts() {
    const CollectLevelLogic* level = CollectLevelLogic::Played();
    auto* parts = level ? level->GetMatch3MiniLogic<match3::SeamlessMatch3MiniLogic>() : nullptr;
    return parts && parts->MoveAllLevel() ? parts : nullptr;
}

void SwitchScreenButton::WhenEnabled() {
    if (isTest) {
        WaitForLevel().Start();
    }
}

engine::Routine SwitchScreenButton::WaitForLevel() {
    co_await engine::Until([] { return CollectLevelLogic::Played() != nullptr; });
    main->SetActive(Parts() != nullptr);
}

void SwitchScreenButton::OnButtonClick() {
    if (!isTest || !Parts() || !Parts()->NextLevelData()) {
        return;
    }
    const auto wanted = match3::FieldAssistant::Main().fieldData.nextLevelSettings.goalsInform;
    for (const match3::GoalInform& goal : wanted) {
        if (match3::CollectingTask* task = CollectLevelLogic::Played()->GetTask(goal.id)) {
            task->SetCollected(std::max(task->Collected(), goal.count));
        }
    }
    Parts()->MoveFieldToNextLevel();
}

}  // namespace tools
