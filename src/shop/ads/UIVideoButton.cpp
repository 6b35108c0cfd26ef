/*
 * Shows a button while a video for its placement is ready, and leads from a tap through the video
 * to OnCompleteVideo(). Readiness is asked anew on enabling, after a tap and on the callback.
 */
#include "shop/ads/UIVideoButton.h"

#include "engine/base/IfAlive.h"
#include "game/ads/AdvertisementManager.h"

namespace shop {

using game::AdvertisementManager;

FIELDS(UIVideoButton, placement, button)
METHODS(UIVideoButton, OnShowButtonClick)

bool UIVideoButton::IsReady() const {
    const AdvertisementManager* videos = AdvertisementManager::Instance();
    return videos && videos->IsReady(placement);
}

void UIVideoButton::ActivateButton() {
    button->SetActive(IsReady());
}

void UIVideoButton::OnShowButtonClick() {
    if (AdvertisementManager* videos = AdvertisementManager::Instance()) {
        // The callback may come when this component is gone, so it is bound to its life.
        videos->Show(placement, engine::IfAlive(this, &UIVideoButton::Pay));
        ActivateButton();
    }
}

void UIVideoButton::Pay() {
    ActivateButton();
    OnCompleteVideo();
}

}  // namespace shop
