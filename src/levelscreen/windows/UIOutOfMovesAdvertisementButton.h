#pragma once

#include "engine/scene/SceneObject.h"
#include "shop/ads/UIVideoButton.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// Some moves for a video. While there is one to watch, it takes the place of the offer for coins.
class UIOutOfMovesAdvertisementButton : public shop::UIVideoButton {
    REFLECTED(shop::UIVideoButton)

    engine::Ref<engine::SceneObject> originPlayButtom;  // that for coins
    engine::Ref<ui::UIPopupWindow> parentWindow;
    int additionalMoves = 2;

    // What the window shows of each of the two: coins may bring power-ups too, a video doesn't.
    engine::Ref<engine::SceneObject> coinsOffer;
    engine::Ref<engine::SceneObject> videoOffer;

    void ActivateButton() override;

protected:
    void OnCompleteVideo() override;
};

}  // namespace levelscreen
