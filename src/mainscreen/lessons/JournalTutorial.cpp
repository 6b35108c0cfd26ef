#include "mainscreen/lessons/JournalTutorial.h"

#include "mainscreen/UIGameWindow.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

FIELDS(JournalTutorial)

void JournalTutorial::OpenJournal(std::function<void()> then) {
    HideStage();
    _journalWindow = ui::Window<journal::UIQuestJournalWindow>();
    Hold(*_journalWindow);
    ui::Window<UIGameWindow>()->ForceOpenJournal();
    WhenOpen(_journalWindow.Get(), std::move(then)).Start();
}

}  // namespace mainscreen
