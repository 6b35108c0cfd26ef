#pragma once

#include <string>

#include "engine/scene/SceneObject.h"
#include "ui/windows/UIPopupWindow.h"

namespace match3 {

// Some moves for a video. While there is one to watch, it takes the place of the offer for coins.
class UIOutOfMovesAdvertisementButton : public engine::Component {
    REFLECTED(engine::Component)

    std::string placement;  // of the video
    engine::Ref<engine::SceneObject> adsButton;
    engine::Ref<engine::SceneObject> originPlayButtom;  // that for coins
    engine::Ref<ui::UIPopupWindow> parentWindow;
    int additionalMoves = 2;

    void ActivateButton();
    void OnShowButtonClick();
    // Awaits AdvertisementManager: while this is enabled, its OnVideoCompleted calls it.
    void OnCompleteVideo(const std::string& provider, const std::string& watched);
};

}  // namespace match3
