/*
 * Builds a flight in up to three steps: a jump aside, the way to the goal, then shrinking or
 * growing while fading out. The first two share the given seconds, while the hiding comes on top
 * of them.
 */
#include "levelscreen/view/SpriteFlyAnimation.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/draw/SpriteRenderer.h"
#include "match3/board/Utils.h"

namespace levelscreen {

using engine::Tween;
using engine::Vec3;

FIELDS(SpriteFlyAnimation, settings)

const ui::FlyAnimationSettings& SpriteFlyAnimation::Settings() const {
    return settings ? *settings
                    : *engine::Assets::Get<ui::FlyAnimationSettings>("match3:settings/GoalFlight");
}

float SpriteFlyAnimation::SecondsBefore() const {
    // No direction means no jump, and so no time for one.
    return Settings().punchDirection == Vec3() ? 0 : Settings().punchDuration;
}

void SpriteFlyAnimation::Build(engine::Sequence& flight, Vec3 position, float seconds) {
    const ui::FlyAnimationSettings& how = Settings();
    // With 0.5 seconds and a jump of 0.2, the way itself gets 0.3. A shorter flight is all jump.
    if (float jump = std::min(SecondsBefore(), seconds); jump > 0) {
        auto angle = static_cast<float>(engine::Random::Decoration().Range(-20, 20));
        Vec3 aside =
            Object().WorldPosition() + match3::Utils::Rotate2DVec(how.punchDirection, angle);
        flight.Append(Tween::MoveInWorld(*this, aside, jump).SetEase(engine::Ease::OutCirc))
            .Join(Tween::Scale(*this, how.punchScale, jump).SetEase(engine::Ease::OutCirc));
        seconds -= jump;
    }
    // X and Y have curves of their own, which is what bends the way.
    flight.Append(Tween::MoveXInWorld(*this, position.x, seconds).SetEase(how.flyXCurve))
        .Join(Tween::MoveYInWorld(*this, position.y, seconds).SetEase(how.flyYCurve))
        .Join(Tween::Scale(*this, how.finishFlyScale, seconds).SetEase(how.flyScaleCurve));
    if (how.hideDuration > 0) {
        flight.Append(Tween::Scale(*this, how.finishHideScale, how.hideDuration));
        // Every sprite below fades together with the last scaling.
        for (auto* picture : Object().FindAll<engine::SpriteRenderer>()) {
            flight.Join(Tween::Fade(picture, 0, how.hideDuration).SetEase(engine::Ease::Linear));
        }
    }
}

}  // namespace levelscreen
