/*
 * Flies an object with a text along a motion that its tween helper knows by id, in a time worked
 * out from the distance and the speed.
 */
#include "ui/anim/FlyAnimationWithTextObject.h"

#include "engine/base/Random.h"
#include "ui/anim/CanvasUnit.h"

namespace ui {

using engine::Vec3;

FIELDS(FlyAnimation)
FIELDS(FlyAnimationWithTextObject, canvasGroup, text, speed)
FIELDS(FlyAnimationWithTextAndTweenerHelperObject, tweenId, tweenHelper)

float FlyAnimationWithTextAndTweenerHelperObject::FlyTo(Vec3 position, Vec3, float) {
    Vec3 start = Object().WorldPosition();
    // The speed is in canvas units and the distance in world units. A way of 5 at speed 1000, with
    // a canvas unit of 0.01, takes 5 / 10 = 0.5 seconds, of which chance leaves 0.4 to 0.5.
    float seconds = Distance(start, position) / (speed * CanvasUnit(Object())) *
                    engine::Random::Flights().Range(0.8f, 1.f);
    TweenTargets targets{.transform = &Object(), .canvasGroup = canvasGroup};
    flight.Kill();
    flight = tweenHelper->Play(tweenId, targets, start, position, seconds);
    return flight.Exists() ? flight.Duration() : seconds;  // with the delay that it may have
}

}  // namespace ui
