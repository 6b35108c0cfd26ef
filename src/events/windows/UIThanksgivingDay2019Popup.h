#pragma once

#include "events/windows/UILevelsEventPopup.h"

namespace events {

// One whose opening is no news to anybody: the way into its levels tells the same.
class UIThanksgivingDay2019Popup : public UILevelsEventPopup {
    REFLECTED(UILevelsEventPopup)

    void SendAnalytics() const override {}
};

}  // namespace events
