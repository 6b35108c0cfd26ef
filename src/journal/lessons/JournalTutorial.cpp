#include "journal/lessons/JournalTutorial.h"

#include "ui/screen/IGameScreen.h"
#include "ui/toolkit/ToggleTabGroup.h"
#include "ui/windows/UIMainController.h"

namespace journal {

FIELDS(JournalTutorial)

void JournalTutorial::OpenJournal(std::function<void()> then) {
    _journalWindow = ui::Window<UIQuestJournalWindow>();
    Hold(*_journalWindow);
    OpenPage("Quests");
    ui::IGameScreen::Find()->ForceOpenJournal();
    WhenReady(*_journalWindow, std::move(then));
}

void JournalTutorial::OpenJournalFor(const std::string& page) {
    OpenJournal([this, page] {
        auto& pages = dynamic_cast<ui::ToggleTabGroup&>(_journalWindow->TabGroup());
        const ui::ITab* tab = pages.GetTab(page);
        // The half of it that is seen while another page is open.
        const ui::AdvancedToggle* toggle =
            tab && tab->IsAvailable() ? pages.GetToggleByTab(*tab) : nullptr;
        ShowNext(toggle ? toggle->backgroundText->Object().Parent() : nullptr);
    });
}

}  // namespace journal
