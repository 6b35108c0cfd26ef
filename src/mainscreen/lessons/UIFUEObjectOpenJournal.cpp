#include "journal/quests/UIQuestTab.h"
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
        auto* page = Page<journal::UIQuestTab>("Quests");
        _journalWindow->TabGroup().OpenTab("Quests");
        questElement =
            page ? page->questJournals[0]->questsContainer->GetFirstQuestElement() : nullptr;
        if (questElement && questElement->Origin()->EnoughCurrency()) {
            stages[1]->Light().root = questElement->startButton;
            SwitchStage(1);
        } else {
            CloseFue();
        }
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
