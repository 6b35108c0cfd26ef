#include <algorithm>
#include <cmath>

#include "engine/base/Maths.h"
#include "engine/base/Random.h"
#include "engine/draw/Renderer.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Bomb.h"

// Pieces that become a power-up, and what flies over the board.

namespace match3 {

using engine::Ref;
using engine::SceneObject;
using engine::Sequence;
using engine::Tween;
using engine::Vec3;

FIELDS(AnimationAssistant, swapDuration, forceSwap, collectChipFlyCurve, rainbowXFlyCurve,
       rainbowYFlyCurve)

constexpr float SecondsToCollapse = 0.25f;

void AnimationAssistant::CollapseChipsToBomb(int radius, Cell powerup,
                                             const std::vector<Chip*>& chips,
                                             const std::vector<Chip*>& all) {
    std::vector<Ref<Slot>> slots;
    for (Chip* chip : all) {
        slots.emplace_back(chip->GetSlot());
        // Awaits DragonRocket: lock the match of one that has no ice.
    }
    CollapseChipsToBombRoutine(radius, powerup, {chips.begin(), chips.end()}, slots).Start();
}

engine::Routine AnimationAssistant::CollapseChipsToBombRoutine(int radius, Cell powerup,
                                                               std::vector<Ref<Chip>> chips,
                                                               std::vector<Ref<Slot>> slots) {
    constexpr const char* Who = "collapse to a bomb";
    BusyHold gravity = SessionAssistant::gravity.Take(Who);
    BusyHold processing = SessionAssistant::processing.Take(Who);
    BusyHold collapsing = SessionAssistant::collapsing.Take(Who);
    Ref<Slot> slot = FieldAssistant::Main().GetSlot(powerup);
    HeldLocks locked(*slot, Locked);
    std::vector<HeldLocks> flying;

    Show::Sound(Constants::MatchBombSounds[std::min(radius, Constants::BOMB_MAX_RADIUS)]);
    std::vector<Chip*> group;
    for (Ref<Chip>& chip : chips) {
        EventManager::Notify(&ICollapseEventHandler::OnCollapseNear, chip->GetSlot());
        flying.emplace_back(*chip, CollapseToPowerup);
        chip->explosionStressEnable = false;
        Show::FlyInto(*chip, slot->Object().WorldPosition(), SecondsToCollapse);
        group.push_back(chip);
    }
    EventManager::Notify(&ICollapseGroupEventHandler::OnCollapseGroup, group);
    Show::Effect(Constants::COLLAPSE_BOMB_EFFECT, slot->Object().WorldPosition());
    co_await engine::Seconds(SecondsToCollapse / 2);
    if (!slot) {
        co_return;  // another board has taken its place
    }
    Ref<Bomb> bomb = FieldAssistant::Main().GetNewBombByRadius(slot->Object().Position(), radius);
    if (bomb) {
        bomb->CreateWithoutSound();
    }
    co_await engine::Seconds(SecondsToCollapse / 2);
    for (Ref<Slot>& matched : slots) {
        if (matched) {
            matched->ProcessMatch({.notify = true});
        }
    }
    if (slot && bomb) {
        slot->SetChip(bomb);
    }
}

// --- flights

Sequence AnimationAssistant::CollectElemFlyTo(SceneObject& element, Vec3 place,
                                              const Flight& flight) {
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
