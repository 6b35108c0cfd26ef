#pragma once

#include "engine/scene/Component.h"

namespace journal {

class UIQuestJournalWindow;

// A panel in the journal that comes when an open page has nothing to do.
class UIBaseJournalHelper : public engine::Component {
    REFLECTED(engine::Component)

    virtual void UpdateConditions() {}  // whenever the journal opens
    virtual void UpdateHelper() {}      // whenever a page has changed
    virtual void Close() {}
    virtual void Open() {}

protected:
    UIQuestJournalWindow& JournalWindow() const;
};

}  // namespace journal
