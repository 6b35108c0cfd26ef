#pragma once

#include "ui/anim/UITweenMoveAnimation.h"
#include "ui/windows/UIBaseWindow.h"

namespace levelscreen {

// The keeper on a screen of her own, glad or sad.
class UIMatch3AliceWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    engine::Ref<ui::UITweenMoveAnimation> HappyAliceTrans;
    engine::Ref<ui::UITweenMoveAnimation> SadAliceTrans;

    void ShowAlice(bool happy) { Shown(happy).ShowElement(ui::UIAnimationMode::Default); }
    void HideAlice(bool happy) { Shown(happy).HideElement(ui::UIAnimationMode::Default); }

private:
    ui::UITweenMoveAnimation& Shown(bool happy) const {
        return happy ? *HappyAliceTrans : *SadAliceTrans;
    }
};

}  // namespace levelscreen
