#pragma once

#include <vector>

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "ui/anim/UIElementBaseAnimation.h"

namespace levelscreen {

// A word about bombs that set each other off, right where they did. It goes by itself.
class UIExplosionChainPopupTween : public ui::UIElementBaseAnimation {
    REFLECTED(ui::UIElementBaseAnimation)

    engine::Ref<engine::Label> text;
    engine::Ref<engine::CanvasGroup> group;
    std::vector<float> scales;              // by the length; a longer chain has the last one
    std::vector<engine::StyleName> colors;  // any of them

    engine::Vec3 pos;  // on the screen
    int length = 0;

    void ShowElement(ui::UIAnimationMode mode) override;
    void HideElement(ui::UIAnimationMode) override;
    bool IsAnimationPlaying() const override { return true; }  // as long as it is there
};

}  // namespace levelscreen
