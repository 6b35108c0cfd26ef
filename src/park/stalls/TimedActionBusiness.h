#pragma once

#include "park/stalls/TimedBusinessItem.h"

namespace park {

// Does the player a service: the base of those that know which.
class TimedActionBusiness : public TimedBusinessItem {
    REFLECTED(TimedBusinessItem)

    std::string GetCloudInfo() override { return ""; }
};

// A life.
class LivesTimedActionBusiness : public TimedActionBusiness {
    REFLECTED(TimedActionBusiness)

    void Action() override;
    void AddLife();
};

// Whatever a video of this placement gives.
class AdsTimedActionBusiness : public TimedActionBusiness {
    REFLECTED(TimedActionBusiness)

    std::string placement;

    // Awaits AdvertisementManager: Init() takes the interval of the placement's unit as Time[0].
    // Ready() is when a video of the placement can be shown; then GetCloudInfo() shows one of the
    // building's banners, and Action() asks (unless showAskPopup is off), has the video shown and
    // listens for the end of one of this placement, which calls Restart() and hides the banners.
    // Who is asked again or gets no video doesn't listen any more.
    bool Ready() override { return false; }
    void Action() override;
    std::string GetCloudInfo() override;
};

}  // namespace park
