#include "journal/quests/UIQuestElement.h"
#include "mainscreen/lessons/JournalTutorial.h"

namespace mainscreen {

// What the animals of an area wish for, and the first of it.
class UIFUEObjectAnimalAreas : public JournalTutorial {
    REFLECTED(JournalTutorial)

    std::string questId;
    engine::Ref<journal::UIQuestElement> questElement;

    void OnJournalButtonClick() { OpenJournalFor("Animal"); }

    void OnAnimalTabClick() {
        OpenPage("Animal");
        questElement = FindCard<journal::UIQuestElement>("Animal", [this](const auto& row) {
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

}  // namespace mainscreen
