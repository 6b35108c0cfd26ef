/*
 * Runs the journal's tabs and tells the helper panels when to look again. Opening the window
 * refreshes the tabs, leaves a page that is no longer available, lets each helper gather its
 * conditions and then updates the hints. After that, each tab that opens updates them once more.
 */
#include "journal/UIQuestJournalWindow.h"

#include "ui/windows/UIComingSoonPopup.h"
#include "ui/windows/UIMainController.h"

namespace journal {

FIELDS(UIBaseJournalHelper)
FIELDS(UIQuestJournalWindow, tabGroup, _questsHelpers)

UIQuestJournalWindow& UIBaseJournalHelper::JournalWindow() const {
    return *engine::Ref(Object().FindAbove<UIQuestJournalWindow>());
}

void UIQuestJournalWindow::CreateWindow() {
    UIBaseJournalWindow::CreateWindow();
    // Done once, so that there is a single listener. The first tab opens before it is added, and
    // so asks no helper yet.
    if (!init) {
        tabGroup->Init();
        tabGroup->OpenTab(0);
        tabGroup->OnTabOpened.Add(this, [this](ui::ITab*) { ShowHints(); });
        init = true;
    }
}

void UIQuestJournalWindow::OpenWindow() {
    UIBaseJournalWindow::OpenWindow();
    tabGroup->UpdateTabs();
    TurnToAvailablePage();
    // Turning the page may already have shown hints from the last opening's conditions. So all
    // helpers gather theirs anew first, and the hints follow.
    for (UIBaseJournalHelper* helper : _questsHelpers) {
        helper->UpdateConditions();
    }
    ShowHints();
}

void UIQuestJournalWindow::ShowHints() {
    for (UIBaseJournalHelper* helper : _questsHelpers) {
        helper->UpdateHelper();
    }
}

// Another save may know less than the one before.
void UIQuestJournalWindow::TurnToAvailablePage() {
    int open = 0;
    ui::ITab* page = tabGroup->GetCurrentOpenedTab(open);
    // Does nothing while the open page is available. Otherwise it tries the tabs from 0 up and
    // stops at the first available one, or when GetTab() gives null.
    for (int i = 0; !(page && page->IsAvailable()) && (page = tabGroup->GetTab(i)); ++i) {
        if (page->IsAvailable()) {
            tabGroup->OpenTab(i);
        }
    }
}

void UIQuestJournalWindow::OnLanguageSwitch() {
    // The language may change before the window is made, when the tabs aren't set up.
    if (init) {
        tabGroup->UpdateTabs();
    }
}

void UIQuestJournalWindow::OpenComingSoonPopup(const std::string& tabId) {
    ui::ITab* tab = tabGroup->GetTab(tabId);
    // The page may have become available since the lock was drawn; then there is nothing to
    // announce.
    auto* note = tab && !tab->IsAvailable() ? ui::Window<ui::UIComingSoonPopup>() : nullptr;
    if (note) {
        note->SetDataJournalTab(tabId).OpenWindow();
    }
}

}  // namespace journal
