#include "mainscreen/lessons/JournalTutorial.h"

#include "mainscreen/UIGameWindow.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

FIELDS(JournalTutorial)

void JournalTutorial::OpenJournal(std::function<void()> then) {
    HideStage();
    _journalWindow = ui::Window<journal::UIQuestJournalWindow>();
    _journalWindow->PreventWindowEscape(true);
    ui::Window<UIGameWindow>()->ForceOpenJournal();
    WaitForJournal(std::move(then)).Start();
}

// Its rows come right after it.
engine::Routine JournalTutorial::WaitForJournal(std::function<void()> then) {
    co_await engine::Until([this] { return _journalWindow->IsWindowCompletelyOpen(); });
    co_await engine::Seconds(0.4);
    then();
}

void JournalTutorial::OnClose() {
    UIFUEObject::OnClose();
    if (_journalWindow) {
        _journalWindow->PreventWindowEscape(false);
    }
}

}  // namespace mainscreen
