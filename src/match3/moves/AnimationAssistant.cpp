#include "match3/moves/AnimationAssistant.h"

#include "engine/base/Maths.h"
#include "engine/base/Random.h"
#include "engine/draw/SpriteRenderer.h"
#include "match3/board/FieldAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

using engine::SceneObject;
using engine::Sequence;
using engine::Tween;
using engine::Vec3;

FIELDS(AnimationAssistant, swapDuration, forceSwap, collectChipFlyCurve, rainbowXFlyCurve,
       rainbowYFlyCurve)

Sequence AnimationAssistant::CollectElemFlyTo(SceneObject& element, Vec3 place,
                                              const FlightStyle& flight) {
    constexpr float Pause = 0.1f, SecondsOfPunch = 0.4f, SecondsOfEnd = 0.1f;
    engine::Random& random = engine::Random::Flights();
    float across = engine::Distance(element.WorldPosition(), place) / flight.speed;
    across *= random.Range(0.8f, 1.f);
    float upwards = across * random.Range(0.85f, 1.f);
    if (flight.startScale != 0) {
        element.SetScale({flight.startScale, flight.startScale, flight.startScale});
    }
    Sequence sequence;
    sequence.Wait(Pause)
        .Append(Tween::MoveInWorld(element, element.WorldPosition() + flight.punch, SecondsOfPunch)
                    .SetEase(engine::Ease::OutCirc))
        .Join(Tween::Scale(element, flight.upScale, SecondsOfPunch).SetEase(engine::Ease::OutCirc));
    if (flight.rotate != 0) {
        sequence.Join(Tween::Turn(element, {0, 0, flight.rotate}, SecondsOfPunch)
                          .SetEase(engine::Ease::OutCirc));
    }
    sequence.Append(Tween::MoveXInWorld(element, place.x, across).SetEase(collectChipFlyCurve))
        .Join(Tween::MoveYInWorld(element, place.y, upwards).SetEase(collectChipFlyCurve))
        .Join(Tween::Scale(element, flight.endScale, across).SetEase(engine::Ease::Linear))
        .Append(Tween::Scale(element, flight.endScale, SecondsOfEnd).SetEase(engine::Ease::Linear));
    if (auto* sprite = flight.fade ? element.Get<engine::SpriteRenderer>() : nullptr) {
        sequence.Join(Tween::Tint(sprite, engine::Colour().WithAlpha(0), SecondsOfEnd)
                          .SetEase(engine::Ease::Linear));
    }
    return sequence;
}

Sequence AnimationAssistant::CollectCoinFlyTo(SceneObject& coin, Vec3 place, Vec3 punch,
                                              float speed) {
    return CollectElemFlyTo(
        coin, place,
        {.punch = punch, .startScale = 0.2f, .upScale = 0.5f, .endScale = 0.9f, .speed = speed});
}

float AnimationAssistant::NewRainbowFlyTo(SceneObject& element, Vec3 place, float startScale,
                                          float endScale, float flySpeed, Way way) {
    if (startScale != 0) {
        element.SetScale({startScale, startScale, startScale});
    }
    float seconds = engine::Distance(element.WorldPosition(), place) / flySpeed;
    Tween x = Tween::MoveXInWorld(element, place.x, seconds).SetEase(engine::Ease::Linear);
    Tween y = Tween::MoveYInWorld(element, place.y, seconds).SetEase(engine::Ease::Linear);
    if (way == Way::Curved) {
        x.SetEase(rainbowXFlyCurve);
        y.SetEase(rainbowYFlyCurve);
    }
    Sequence().Append(x).Join(y).Join(
        Tween::Scale(element, endScale, seconds).SetEase(engine::Ease::Linear));
    return seconds;
}

void AnimationAssistant::Explode(Vec3 centre, float radius, float force, float delay) {
    for (Chip* chip : FieldAssistant::Main().allChips) {
        Vec3 away = chip->Object().WorldPosition() - centre;
        float distance = static_cast<float>(engine::RoundHalfEven(away.Length()));
        if (chip->parentSlot && distance <= radius) {
            float part = (radius - distance) / radius;
            chip->AddImpulse(away.Flat() * (force * part * part), distance / radius * delay);
        }
    }
}

}  // namespace match3
