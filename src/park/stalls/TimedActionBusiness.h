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

    void Init() override;  // it takes as long as the placement's unit says
    bool Ready() override;
    void OnBuildAction() override {}  // only a video lets its time begin
    void Action() override;
    std::string GetCloudInfo() override;

private:
    void OnAccepted();
    void OnVideoCompleted();
};

}  // namespace park
