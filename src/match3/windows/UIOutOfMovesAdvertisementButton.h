#pragma once

#include "engine/scene/SceneObject.h"
#include "shop/ads/UIVideoButton.h"
#include "ui/windows/UIPopupWindow.h"

namespace match3 {

// Some moves for a video. While there is one to watch, it takes the place of the offer for coins.
class UIOutOfMovesAdvertisementButton : public shop::UIVideoButton {
    REFLECTED(shop::UIVideoButton)

    engine::Ref<engine::SceneObject> originPlayButtom;  // that for coins
    engine::Ref<ui::UIPopupWindow> parentWindow;
    int additionalMoves = 2;

    void ActivateButton() override;

protected:
    void OnCompleteVideo() override;
};

}  // namespace match3
