#pragma once

#include "engine/scene/RectTransform.h"

namespace ui {

// Files keep the numbers.
enum class UIAnimationMode {
    Default,   // from where it is
    Force,     // from its far end, even when it is there already
    Immediate  // without a way
};

// How an element of a window appears and goes.
class UIElementBaseAnimation : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::RectTransform> TargetElement;  // its own, unless told

    virtual void ShowElement(UIAnimationMode mode) = 0;
    virtual void HideElement(UIAnimationMode mode) = 0;
    virtual bool IsAnimationPlaying() const = 0;

protected:
    engine::RectTransform& Element() const;
};

}  // namespace ui
