#include "journal/UIQuestJournalWindow.h"
#include "story/graph/ActionNode.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace journal {

// Opens the journal. A scene that is skipped before leaves it closed.
class OpenJournalNode : public story::WaitNode {
    REFLECTED(story::WaitNode)

    bool openJournal = false;  // the scene waits until it is closed again

    void Start() override {
        ActionNode::Start();
        ui::IGameScreen* screen = ui::IGameScreen::Find();
        if (screen && ui::Window<UIQuestJournalWindow>()) {
            screen->ForceOpenJournal();
        }
        if (!openJournal) {
            Finish();
        }
    }
    bool IsOver() override {
        auto* journal = ui::MadeWindow<UIQuestJournalWindow>();
        return !journal || journal->IsWindowCompletelyClosed();
    }
};

// ... at one of its pages; the scene waits.
class OpenJournalPageNode : public OpenJournalNode {
    REFLECTED(OpenJournalNode)

    OpenJournalPageNode() { openJournal = true; }

    void Start() override {
        OpenJournalNode::Start();
        if (auto* journal = ui::MadeWindow<UIQuestJournalWindow>()) {
            journal->TabGroup().OpenTab(Page());
        }
    }

protected:
    virtual const char* Page() const = 0;
};

class OpenQuestsNode : public OpenJournalPageNode {
    REFLECTED(OpenJournalPageNode)

protected:
    const char* Page() const override { return "Quests"; }
};

class OpenAnimalQuestsNode : public OpenJournalPageNode {
    REFLECTED(OpenJournalPageNode)

protected:
    const char* Page() const override { return "Animal"; }
};

FIELDS(OpenJournalNode, openJournal)
FIELDS(OpenJournalPageNode)
FIELDS(OpenQuestsNode)
FIELDS(OpenAnimalQuestsNode)

}  // namespace journal
