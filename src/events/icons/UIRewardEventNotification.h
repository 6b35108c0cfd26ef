#pragma once

#include "events/icons/UIEventNotification.h"

namespace events {

// The icon of an event that is done with when all its gifts were given.
class UIRewardEventNotification : public UIEventNotification {
    REFLECTED(UIEventNotification)

    void UpdateTimerText() override;
};

}  // namespace events
