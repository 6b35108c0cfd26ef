#pragma once

#include "journal/areas/AnimalAreaController.h"
#include "journal/quests/UIQuestJournal.h"
#include "ui/widgets/UIProgressBarWithInfo.h"

namespace journal {

// What the animals of one area wish for, and how much of it they have.
class UIQuestAnimalJournal : public UIQuestJournal {
    REFLECTED(UIQuestJournal)

    engine::Ref<ui::UIProgressBarWithInfo> dailyQuestProgress;
    engine::Ref<engine::SceneObject> present;
    engine::Ref<AnimalAreaData> AnimalArea;  // null: one that is still locked

    story::BaseQuestPack* GetCurrentPack() const override;
    void UpdateQuests() override;
    void OnPresentClick();  // says what the last wish brings
};

// The list on such a page.
class UIAnimalQuestsContainer : public UIQuestsContainer {
    REFLECTED(UIQuestsContainer)

    std::vector<story::QuestGroup*> GetAvailableQuestGroups() const override;
};

}  // namespace journal
