/*
 * Passes the advertisement manager's video events and the button's clicks on to the component's
 * own events, for as long as it is enabled. Without a manager only the clicks are passed on.
 */
#include "shop/spare/UIRewardedVideoButton.h"

namespace shop {

using game::AdvertisementManager;

FIELDS(UIRewardedVideoButton, _button, OnClickButtonEvent, OnCompleteVideoEvent,
       OnSkippedVideoEvent, OnFailedVideoEvent, OnStartedVideoEvent)

void UIRewardedVideoButton::WhenEnabled() {
    auto pass = [this](AdvertisementManager::VideoEvent& from,
                       AdvertisementManager::VideoEvent& to) {
        // The handler keeps a reference to a member of this component, so it mustn't outlive it.
        // Adding it under `this` lets WhenDisabled() find it.
        from.Add(this, [&to](std::string placement) { to(placement); });
    };
    if (AdvertisementManager* videos = AdvertisementManager::Instance()) {
        pass(videos->OnVideoCompleted, OnCompleteVideoEvent);
        pass(videos->OnVideoSkipped, OnSkippedVideoEvent);
        pass(videos->OnVideoFailed, OnFailedVideoEvent);
        pass(videos->OnVideoStarted, OnStartedVideoEvent);
    }
    _button->clicked.Add(this, [this] { OnClickButtonEvent(); });
}

void UIRewardedVideoButton::WhenDisabled() {
    if (AdvertisementManager* videos = AdvertisementManager::Instance()) {
        // Has to name the same four events as WhenEnabled(); one left out would be passed on twice
        // after the next enabling.
        for (auto* event : {&videos->OnVideoCompleted, &videos->OnVideoSkipped,
                            &videos->OnVideoFailed, &videos->OnVideoStarted}) {
            event->RemoveAll(this);
        }
    }
    _button->clicked.RemoveAll(this);
}

}  // namespace shop
