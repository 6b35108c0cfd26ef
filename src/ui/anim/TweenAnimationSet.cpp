/*
 * Turns a set of curves into one tween: the move curve gives the path, and a callback in each step
 * sets scale, angles and opacity from the others. DOPlay hands the tween back, so that the caller
 * can stop it or ask how long it takes.
 */
#include "ui/anim/TweenAnimationSet.h"

namespace ui {

using engine::Tween;
using engine::Vec3;

FIELDS(TweenAnimationSet, id, duration, delay, pathType, easeType, customEase, scale, rotation,
       move, alpha)

Tween TweenAnimationSet::DOPlay(const TweenTargets& targets, Vec3 startPoint, Vec3 endPoint,
                                float seconds) const {
    // OwnDuration picks the set's own time; a different value, 0 included, is used as it is.
    Tween tween = Tween::MoveAlongInWorld(targets.transform,
                                          move.BuildPathByAnimationCurves(startPoint, endPoint),
                                          pathType, seconds == OwnDuration ? duration : seconds);
    tween.SetEase(easeType, customEase).SetDelay(delay);
    // A copy, since the asset that holds the set may go before the motion ends.
    tween.OnStep(targets.transform.Get(),
                 [set = *this, targets](float part) { set.Update(targets, part); });
    return tween;
}

void TweenAnimationSet::Update(const TweenTargets& targets, float part) const {
    if (targets.transform) {
        targets.transform->SetScale(scale.At(part));
        targets.transform->SetAngles(rotation.At(part));
    }
    // One opacity serves all three below, and of a colour only the alpha is overwritten.
    float shown = alpha.At(part);
    if (targets.graphic) {
        targets.graphic->colour.a = shown;
    }
    if (targets.canvasGroup) {
        targets.canvasGroup->alpha = shown;
    }
    if (targets.renderer) {
        targets.renderer->colour.a = shown;
    }
}

}  // namespace ui
