#pragma once

#include "journal/UIQuestJournalWindow.h"
#include "mainscreen/lessons/UIFUEObject.h"

namespace mainscreen {

// A tutorial that leads into the journal.
class JournalTutorial : public UIFUEObject {
    REFLECTED(UIFUEObject)

    engine::Ref<journal::UIQuestJournalWindow> _journalWindow;

protected:
    JournalTutorial() = default;  // no tutorial by itself

    // `then` comes as soon as the journal can be read.
    void OpenJournal(std::function<void()> then);

    // Null while there is no such page.
    template <class T = ui::ITab>
    T* Page(const std::string& id) const {
        return _journalWindow ? dynamic_cast<T*>(_journalWindow->TabGroup().GetTab(id)) : nullptr;
    }
};

}  // namespace mainscreen
