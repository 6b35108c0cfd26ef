#pragma once

#include "events/windows/UISpecialEventPopup.h"

namespace events {

class InfinityLevelsEventItem;

// The window of an InfinityLevelsEventItem. What lies in it shows one thing each.
class UIInfinityLevelsPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

protected:
    void UpdateElements() override;
};

class UIInfinityLevelsEventItemHandler : public engine::Component {
    REFLECTED(engine::Component)

    // Whenever the window opens.
    virtual void UpdateProgress(InfinityLevelsEventItem&) {}
};

}  // namespace events
