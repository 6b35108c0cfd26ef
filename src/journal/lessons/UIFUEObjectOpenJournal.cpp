#include "journal/lessons/JournalTutorial.h"
#include "journal/quests/UIQuestElement.h"

namespace journal {

// The journal, and the first star that is spent in it.
class UIFUEObjectOpenJournal : public JournalTutorial {
    REFLECTED(JournalTutorial)

    engine::Ref<UIQuestElement> questElement;

    void OnJournalButtonClick() {
        OpenJournal([this] { SwitchToFirstStage(); });
    }

    void SwitchToFirstStage() {
        questElement = FindCard<UIQuestElement>(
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

}  // namespace journal
