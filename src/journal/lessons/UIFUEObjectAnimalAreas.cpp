#include "journal/lessons/JournalTutorial.h"
#include "journal/quests/UIQuestElement.h"

namespace journal {

// What the animals of an area wish for, and the first of it.
class UIFUEObjectAnimalAreas : public JournalTutorial {
    REFLECTED(JournalTutorial)

    std::string questId;
    engine::Ref<UIQuestElement> questElement;

    void OnJournalButtonClick() { OpenJournalFor("Animal"); }

    void OnAnimalTabClick() {
        OpenPage("Animal");
        questElement = FindCard<UIQuestElement>("Animal", [this](const auto& row) {
            return row.Origin()->Id == questId && row.Origin()->EnoughCurrency();
        });
        ShowNext(questElement ? questElement->startButton.Get() : nullptr,
                 questElement ? questElement->questTitle.Get() : nullptr);
    }

    void OnStartQuestButtonClick() {
        CloseFue();
        if (questElement) {
            questElement->OnButtonCompleteClick();
        }
    }
};

FIELDS(UIFUEObjectAnimalAreas, questId)
METHODS(UIFUEObjectAnimalAreas, OnJournalButtonClick, OnAnimalTabClick, OnStartQuestButtonClick)

}  // namespace journal
