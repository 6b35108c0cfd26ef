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

    void WhenEnabled() override { ActivateButton(); }

protected:
    // Its own one was watched. The window may be closed by then.
    virtual void OnCompleteVideo() = 0;
    bool IsReady() const;

private:
    void Pay();
};

}  // namespace shop
