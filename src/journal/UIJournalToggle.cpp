#include "journal/UIQuestJournalWindow.h"

namespace journal {

// A tab of the journal. While its page can't be opened, a lock lies on it.
class UIJournalToggle : public engine::Component {
    REFLECTED(engine::Component)

    std::string page;
    engine::Ref<engine::SceneObject> locked;

    void Lock() { locked->SetActive(true); }
    void Unlock() { locked->SetActive(false); }
    // On the lock
    void OnClick() { Object().FindAbove<UIQuestJournalWindow>()->OpenComingSoonPopup(page); }
};

FIELDS(UIJournalToggle, page, locked)
METHODS(UIJournalToggle, Lock, Unlock, OnClick)

}  // namespace journal
