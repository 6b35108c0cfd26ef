/*
 * Moves an object to its goal and, shortly before it arrives, switches on its explosion and fades
 * its picture. The base class supplies the sequence and the seconds of the flight; Build only
 * fills them in.
 */
#include "engine/base/Random.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Curve.h"
#include "levelscreen/view/BoardFlyAnimation.h"

namespace levelscreen {

// Flies straight to its goal and bursts there.
class RocketFlyAnimation : public BoardFlyAnimation {
    REFLECTED(BoardFlyAnimation)

    float FlySpeed = 10;
    // Each axis has its own curve: equal curves keep the path straight, different ones bend it.
    engine::Curve FlyCurveX;
    engine::Curve FlyCurveY;
    engine::Ref<engine::SceneObject> ExplosionParticle;  // off until then

protected:
    float Speed() const override { return FlySpeed; }

    void Build(engine::Sequence& flight, engine::Vec3 position, float seconds) override {
        using engine::Tween;
        constexpr float SecondsToTurn = 0.1f, Burst = 0.3f, SecondsToFade = 0.5f;
        float turn = engine::Random::Decoration().Range(0.f, 180.f);
        // The joined tweens begin together with the move along x. The turn is over after 0.1
        // seconds, the others last for the whole flight.
        flight.Append(Tween::MoveXInWorld(*this, position.x, seconds).SetEase(FlyCurveX))
            .Join(Tween::MoveYInWorld(*this, position.y, seconds).SetEase(FlyCurveY))
            .Join(Tween::PunchScale(*this, {0.5f, 0.5f, 0.5f}, seconds, 1, 0.2f))
            .Join(Tween::Turn(*this, {0, 0, turn}, SecondsToTurn));
        // A flight of 1 second bursts at 0.7 and has faded at 1.2, so the sequence outlasts the
        // flight by 0.2 seconds. One shorter than 0.3 seconds bursts as it sets out.
        const float start = std::max(seconds - Burst, 0.f);
        flight.CallAt(start, this, &RocketFlyAnimation::Explode);
        if (auto* picture = Object().Find<engine::SpriteRenderer>()) {
            flight.Insert(start, Tween::Fade(picture, 0, SecondsToFade));
        }
    }

private:
    void Explode() { ExplosionParticle->SetActive(true); }
};

FIELDS(RocketFlyAnimation, FlySpeed, FlyCurveX, FlyCurveY, ExplosionParticle)

}  // namespace levelscreen
