#pragma once

#include "engine/scene/Component.h"

namespace ui {

// How a window opens and closes. Who plays it waits until IsAnimationPlaying() is false.
class UIBaseWindowAnimation : public engine::Component {
    REFLECTED(engine::Component)

    virtual void PlayOpenAnimation() = 0;
    virtual void PlayCloseAnimation() = 0;
    virtual void UpdateAnimation() = 0;  // in each step while one of the two plays
    virtual bool IsAnimationPlaying() = 0;
    // As it is when it has closed, or opened.
    virtual void HideImmediately() = 0;
    virtual void ShowImmediately() = 0;
    virtual void StopAnimation() = 0;
    virtual void SetDelay(float seconds) = 0;
};

}  // namespace ui
