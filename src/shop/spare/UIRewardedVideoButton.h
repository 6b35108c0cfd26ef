#pragma once

#include "engine/canvas/Button.h"
#include "game/ads/AdvertisementManager.h"

namespace shop {

// A button whose window says in its file what becomes of a video:
//
//     watch: IconButton, icon video
//       + UIRewardedVideoButton _button watch, OnClickButtonEvent Watch, OnCompleteVideoEvent
//       HurryUp
//
// It hears of all videos: the placement comes along.
class UIRewardedVideoButton : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Button> _button;
    engine::Event<> OnClickButtonEvent;
    game::AdvertisementManager::VideoEvent OnCompleteVideoEvent;
    game::AdvertisementManager::VideoEvent OnSkippedVideoEvent;
    game::AdvertisementManager::VideoEvent OnFailedVideoEvent;
    game::AdvertisementManager::VideoEvent OnStartedVideoEvent;

    engine::Button& ButtonComponent() const { return *_button; }
    void SetActive(bool active) { Object().SetActive(active); }

    void WhenEnabled() override;
    void WhenDisabled() override;
};

}  // namespace shop
