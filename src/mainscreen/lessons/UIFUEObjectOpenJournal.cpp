#include "journal/quests/UIQuestElement.h"
#include "mainscreen/lessons/JournalTutorial.h"

namespace mainscreen {

// The journal, and the first star that is spent in it.
class UIFUEObjectOpenJournal : public JournalTutorial {
    REFLECTED(JournalTutorial)

    engine::Ref<journal::UIQuestElement> questElement;

    void OnJournalButtonClick() {
        OpenJournal([this] { SwitchToFirstStage(); });
    }

    void SwitchToFirstStage() {
        questElement = FindCard<journal::UIQuestElement>(
            "Quests", [](const auto& row) { return row.Origin()->EnoughCurrency(); });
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

FIELDS(UIFUEObjectOpenJournal)
METHODS(UIFUEObjectOpenJournal, OnJournalButtonClick, OnStartQuestButtonClick)

}  // namespace mainscreen
