#include "events/tournaments/TournamentScoresFlyAnimation.h"

#include <cmath>
#include <numbers>

#include "engine/base/Random.h"
#include "engine/motion/Tween.h"
#include "ui/anim/CanvasUnit.h"

namespace events {

using engine::Ease;
using engine::Tween;
using engine::Vec3;

FIELDS(TournamentScoresFlyAnimation, punchDuration, _flyXCurve, _flyYCurve, fontSizeDelay,
       endFontSize)

static Tween Along(Tween tween, const engine::Curve& curve) {
    return curve.keys.empty() ? tween.SetEase(Ease::InQuad) : tween.SetEase(curve);
}

float TournamentScoresFlyAnimation::FlyTo(Vec3 position, Vec3, float) {
    constexpr float Hop = 100;
    const float unit = ui::CanvasUnit(Object());
    const Vec3 start = Object().WorldPosition();
    const int degrees = engine::Random::Flights().Range(-20, 20);
    const float angle = static_cast<float>(degrees) * std::numbers::pi_v<float> / 180;
    const Vec3 top = start + Vec3{-std::sin(angle), std::cos(angle), 0} * (Hop * unit);
    const float flight =
        Distance(start, position) / (speed * unit) * engine::Random::Flights().Range(0.8f, 1.f);

    Tween::MoveInWorld(this, top, punchDuration).SetEase(Ease::OutCirc);
    Along(Tween::MoveXInWorld(this, position.x, flight), _flyXCurve).SetDelay(punchDuration);
    Along(Tween::MoveYInWorld(this, position.y, flight), _flyYCurve).SetDelay(punchDuration);
    if (text && endFontSize > 0) {
        Tween::Field(text, &engine::Label::letterSize, endFontSize, flight - fontSizeDelay)
            .SetDelay(punchDuration + fontSizeDelay);
    }
    return punchDuration + flight;
}

}  // namespace events
