#pragma once

#include <string>

#include "assets/AssetBundleComponent.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "ui/anim/FlyAnimation.h"
#include "ui/anim/TweenHelper.h"

namespace ui {

// Something that flies with a text on it: "+50".
class FlyAnimationWithTextObject : public FlyAnimation {
    REFLECTED(FlyAnimation)
    engine::Ref<engine::CanvasGroup> canvasGroup;
    engine::Ref<engine::Label> text;
    float speed = 1000;  // units a second

    float FlyTo(engine::Vec3, engine::Vec3, float) override { return 0; }
};

// Flies in the way that a set of motions tells.
class FlyAnimationWithTextAndTweenerHelperObject : public FlyAnimationWithTextObject {
    REFLECTED(FlyAnimationWithTextObject)
    std::string tweenId;
    engine::Ref<TweenHelper> tweenHelper;

    float FlyTo(engine::Vec3 position, engine::Vec3 scale, float timeScale) override;

private:
    engine::Tween flight;
};

using AssetBundleFlyAnimationWithTextObject =
    assets::AssetBundleComponent<FlyAnimationWithTextObject>;

}  // namespace ui
