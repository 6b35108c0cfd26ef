#pragma once

#include <string>

#include "engine/scene/SceneObject.h"

namespace shop {

// Offers something for a video, and is only there while one can be watched.
class UIVideoButton : public engine::Component {
    REFLECTED(engine::Component)

    std::string placement;  // of the video
    engine::Ref<engine::SceneObject> button;

    virtual void ActivateButton();
    void OnShowButtonClick();

    void WhenEnabled() override;
    void WhenDisabled() override;

protected:
    virtual void OnCompleteVideo() = 0;  // one of this placement
    bool IsReady() const;

private:
    void HearOfVideo(std::string watched);
};

}  // namespace shop
