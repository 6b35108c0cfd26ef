#pragma once

#include <string>

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Graphic.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "ui/anim/TweenCurveSet.h"
#include "ui/anim/TweenMoveCurveSet.h"

namespace ui {

// Who takes part in a motion: the first is moved, scaled and turned. The others fade and may be
// left out.
struct TweenTargets {
    engine::Ref<engine::SceneObject> transform;
    engine::Ref<engine::Graphic> graphic;
    engine::Ref<engine::CanvasGroup> canvasGroup;
    engine::Ref<engine::SpriteRenderer> renderer;
};

// One motion from here to there, as designers draw it: all curves run from time 0 to 1. Without
// curves it keeps its size, stands upright and shows fully.
struct TweenAnimationSet {
    REFLECTED()

    static constexpr float OwnDuration = -1;

    std::string id;
    float duration = 1;
    float delay = 0;
    engine::PathKind pathType = engine::PathKind::CatmullRom;
    engine::Ease easeType = engine::Ease::Unset;
    engine::Curve customEase;  // for the ease Custom
    TweenCurveSet scale{{{0, 1}}, {{0, 1}}, {{0, 1}}};
    TweenCurveSet rotation;  // in degrees
    TweenMoveCurveSet move;
    engine::Curve alpha{{0, 1}};

    // It moves from where it is; put it at the start before, if that matters.
    engine::Tween DOPlay(const TweenTargets& targets, engine::Vec3 startPoint,
                         engine::Vec3 endPoint, float seconds = OwnDuration) const;

    // How all but the place is when that part of the time is over.
    void Update(const TweenTargets& targets, float part) const;
};

}  // namespace ui
