#include "shop/ads/UIVideoButton.h"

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

void UIVideoButton::WhenEnabled() {
    ActivateButton();
    if (AdvertisementManager* videos = AdvertisementManager::Instance()) {
        videos->OnVideoCompleted.Add(this, &UIVideoButton::HearOfVideo);
    }
}

void UIVideoButton::WhenDisabled() {
    if (AdvertisementManager* videos = AdvertisementManager::Instance()) {
        videos->OnVideoCompleted.Remove(this, &UIVideoButton::HearOfVideo);
    }
}

void UIVideoButton::OnShowButtonClick() {
    if (AdvertisementManager* videos = AdvertisementManager::Instance()) {
        videos->Show(placement);
    }
}

void UIVideoButton::HearOfVideo(std::string watched) {
    if (watched == placement) {
        ActivateButton();
        OnCompleteVideo();
    }
}

}  // namespace shop
