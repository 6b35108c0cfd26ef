/*
 * Turns the part of a movement's time that is over into how far it has come. Evaluate settles the
 * ends and the single forms itself, then splits the number of the ease into a family and one of
 * three forms. SlowStart holds just the slow-starting curve of each family; the other two forms
 * mirror it. This rests on the order of the enum: in, out, in and out, in threes from InSine and
 * again from InFlash.
 */
#include "engine/motion/Ease.h"

#include <cmath>
#include <numbers>

#include "engine/base/Maths.h"
#include "engine/data/Fields.h"

namespace engine {

NAMES(Ease, Unset, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic,
      OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint, InExpo,
      OutExpo, InOutExpo, InCirc, OutCirc, InOutCirc, InElastic, OutElastic, InOutElastic, InBack,
      OutBack, InOutBack, InBounce, OutBounce, InOutBounce, Flash, InFlash, OutFlash, InOutFlash,
      Custom)

namespace {

constexpr float Pi = std::numbers::pi_v<float>;

// Parabolas of one steepness that meet at height 1: where part is Fall, the first gives 7.5625 /
// 2.75² = 1 and the second 0.25 + 0.75 = 1.
float OutBounce(float part) {
    constexpr float Steepness = 7.5625f;
    constexpr float Fall = 1 / 2.75f;  // the first fall; each bounce takes half as long as the last
    if (part < Fall) {
        return Steepness * part * part;
    }
    float middle = part < 2 * Fall ? 1.5f : part < 2.5f * Fall ? 2.25f : 2.625f;
    float height = part < 2 * Fall ? 0.75f : part < 2.5f * Fall ? 0.9375f : 0.984375f;
    float away = part - middle * Fall;
    return Steepness * away * away + height;
}

// Up and down in five strokes, which end above.
float Zigzag(float part) {
    // A part of 0.3 is 1.5 strokes, on the way down, and gives 0.5.
    float stroke = std::fmod(part * 5, 2.f);
    return stroke < 1 ? stroke : 2 - stroke;
}

// All other forms are this one turned round.
float SlowStart(Ease family, float t) {
    switch (family) {
        case Ease::InSine:
            return 1 - Cos(t * Pi / 2);
        case Ease::InQuad:
            return t * t;
        case Ease::InCubic:
            return t * t * t;
        case Ease::InQuart:
            return t * t * t * t;
        case Ease::InQuint:
            return t * t * t * t * t;
        case Ease::InExpo:
            return Exp2(10 * (t - 1));
        case Ease::InCirc:
            return 1 - std::sqrt(1 - t * t);
        case Ease::InElastic:
            return -Exp2(10 * (t - 1)) * Sin((t - 1.075f) * 2 * Pi / 0.3f);
        case Ease::InBack:
            return t * t * (2.70158f * t - 1.70158f);  // draws back by a tenth
        case Ease::InBounce:
            return 1 - OutBounce(1 - t);
        case Ease::InFlash:
            return Zigzag(t) * t;
        default:
            return t;
    }
}

}  // namespace

float Evaluate(Ease ease, float part) {
    // The ends are set here because not every formula meets them: InExpo would give 2^-10 at 0.
    if (part <= 0 || part >= 1) {
        return part > 0 ? 1 : 0;
    }
    switch (ease) {
        case Ease::Unset:
            return Evaluate(Ease::OutQuad, part);
        case Ease::Linear:
        case Ease::Custom:
            return part;
        case Ease::Flash:
            return Zigzag(part);
        default:
            break;
    }
    Ease first = ease < Ease::Flash ? Ease::InSine : Ease::InFlash;
    int number = static_cast<int>(ease);
    // OutCubic is 9: (9 - 2) % 3 = 1, so its family is 8, InCubic. Flash stands alone and breaks
    // the threes, so those after it count from InFlash.
    int form = (number - static_cast<int>(first)) % 3;  // in, out, in and out
    Ease family = static_cast<Ease>(number - form);
    if (form == 0) {
        return SlowStart(family, part);
    }
    if (form == 1) {
        return 1 - SlowStart(family, 1 - part);
    }
    // Each half runs the slow start at double pace and half height; both give 0.5 in the middle,
    // so there is no jump.
    return part < 0.5f ? SlowStart(family, 2 * part) / 2 : 1 - SlowStart(family, 2 - 2 * part) / 2;
}

}  // namespace engine
