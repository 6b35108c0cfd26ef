#pragma once

#include "engine/motion/Tween.h"
#include "ui/highlight/UIImageMaskController.h"

namespace ui {

// Moves a value of a mask. It shows when the mask is told: "onUpdate mask.ApplyParams".
class DOImageMaskTween : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIImageMaskController> mask;
    bool autoPlay = false;
    float delay = 0;  // seconds
    float duration = 0;
    engine::Ease ease = engine::Ease::Linear;

    engine::Event<> onStart;
    engine::Event<> onEnd;
    engine::Event<> onUpdate;

    virtual void Play() = 0;

    void WhenStarted() override;

protected:
    void Start(engine::Tween tween);
};

}  // namespace ui
