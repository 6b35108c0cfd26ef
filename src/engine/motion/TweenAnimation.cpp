/*
 * Makes its tween when the component is created, under its id and with its completed event
 * attached, and restarts it at the start if playAtOnce is set.
 */
#include "engine/motion/TweenAnimation.h"

namespace engine {

FIELDS(TweenAnimation, id, playAtOnce, doNotWait, property, target, from, to, seconds, delay, ease,
       curve, loops, loop, relative, snapping, completed)

void TweenAnimation::WhenCreated() {
    tween = Make(Object()).SetId(id, Object()).OnComplete(this, [this] { completed(); });
}

void TweenAnimation::WhenStarted() {
    if (playAtOnce) {
        tween.Restart();
    }
}

}  // namespace engine
