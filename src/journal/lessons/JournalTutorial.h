#pragma once

#include "journal/UIQuestJournalWindow.h"
#include "tutorials/UIFUEObject.h"

namespace journal {

// A tutorial that leads into the journal.
class JournalTutorial : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    engine::Ref<UIQuestJournalWindow> _journalWindow;

protected:
    JournalTutorial() = default;  // no tutorial by itself

    // It may show news first.
    bool CanBePressed(const ui::UIBaseWindow& window) const override {
        return window.IsSeen() && !(_journalWindow && _journalWindow->InputBlocker->IsOn());
    }

    // At what there is to do today. `then` comes as soon as it can be read.
    void OpenJournal(std::function<void()> then);
    // ... and then the next stage shows the tab of a page.
    void OpenJournalFor(const std::string& page);
    void OpenPage(const std::string& page) { _journalWindow->TabGroup().OpenTab(page); }

    // The first card of a page for which this holds; null when there is none.
    template <class Card, class Test>
    Card* FindCard(const std::string& page, Test test) const {
        auto* tab = dynamic_cast<engine::Component*>(_journalWindow->TabGroup().GetTab(page));
        for (Card* card : tab ? tab->Object().FindAll<Card>() : std::vector<Card*>()) {
            if (test(*card)) {
                return card;
            }
        }
        return nullptr;
    }
};

}  // namespace journal
