#pragma once

#include "engine/canvas/Image.h"
#include "journal/UIBaseJournalWindow.h"
#include "journal/areas/UIQuestAnimalJournal.h"

namespace journal {

class AnimalArea;

// What the animals of an area wish for, opened at their place in the park.
class UIAnimalAreaWindow : public UIBaseJournalWindow {
    REFLECTED(UIBaseJournalWindow)
    static constexpr const char* File = "AnimalArea";

    engine::Ref<UIQuestAnimalJournal> quests;
    engine::Ref<engine::Label> DayNumberText;
    engine::Ref<engine::Image> house;  // as the player has dressed it
    engine::Ref<engine::Image> resident;

    engine::Ref<journal::AnimalArea> AnimalArea;  // where it was opened

    void OpenWindow() override;
    void UpdateQuests();
};

}  // namespace journal
