/*
 * Gives the tween that a subclass builds in Play the common delay and ease, and passes its start,
 * steps and end on to the events.
 */
#include "ui/spare/DOImageMaskTween.h"

namespace ui {

FIELDS(DOImageMaskTween, mask, autoPlay, delay, duration, ease, onStart, onEnd, onUpdate)
METHODS(DOImageMaskTween, Play)

void DOImageMaskTween::WhenStarted() {
    if (autoPlay) {
        Play();
    }
}

void DOImageMaskTween::Start(engine::Tween tween) {
    tween.SetDelay(delay).SetEase(ease);
    tween.OnStart(this, [this] { onStart(); });
    tween.OnStep(this, [this](float) { onUpdate(); });
    tween.OnComplete(this, [this] { onEnd(); });
}

}  // namespace ui
