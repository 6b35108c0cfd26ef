/*
 * Flies a rocket along the line from its cell to the side it is sent to, then explodes it.
 * Activate is the way in: it starts DestroyLine, a routine that takes a move, goes from cell to
 * cell with MoveTo, hits each cell of the line but the last, and waits out the seconds that
 * ExplodeAt returns. The swap locks and the busy hold last through flight and explosion, and end
 * before the trail fades.
 */
#include "match3/powerups/SwapRocket.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/moves/SwapExtension.h"
#include "match3/powerups/Blast.h"
#include "match3/powerups/MapExplosionInstruction.h"

namespace match3 {

FIELDS(SwapRocket, explosionRadius, rainbowEnergy, speed, rocketDestroyDelay)

// Its picture points to the right.
static std::string_view FlightClip(Side side) {
    return side == Side::Top      ? "FlyUp"
           : side == Side::Bottom ? "FlyDown"
           : side == Side::Left   ? "FlyLeft"
                                  : "FlyRight";
}

static const PieceLetter rocket("Ro", "SwapRocket", "rocket",
                                [](CellData& cell) { cell.bombPower = 41; });

void SwapRocket::Activate(Side side) {
    bool isStraight = std::ranges::count(Utils::straightSides, side) > 0;
    if (!_activated && isStraight && GetSlot() && AnimationAssistant::Main().HasMoveLeft()) {
        // Set before the routine starts, so that a second call during the flight does nothing.
        _activated = true;
        SetDestroing();
        explosionStressEnable = false;
        Show::Sound(Constants::SWAP_ROCKET_FLY);
        DestroyLine(side).Start();
    }
}

engine::Routine SwapRocket::DestroyLine(Side side) {
    SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
    SessionAssistant::RaiseEventCount();
    BusyHold busy = SessionAssistant::animate.Take("rocket");
    const engine::Ref<Slot> start = GetSlot();
    const std::vector<engine::Ref<Slot>> line = FieldAssistant::Main().GetLine(*start, side);
    std::vector<HeldLocks> locks;
    for (const engine::Ref<Slot>& slot : line) {
        locks.emplace_back(*slot, LockSwap);
    }
    Show::Clip(*this, FlightClip(side));
    Show::Effect(Constants::ROCKET_START, start->Object().WorldPosition());
    Blast::TellActivation(start, line.empty() ? nullptr : line[0].Get());

    for (std::size_t i = 0; i < line.size(); ++i) {
        co_await MoveTo(line[i]->Object().Position());
        EventManager::Notify(&IRocketFlightPathEventHandler::OnRocketFly, start->x, start->y,
                             line[i], Utils::ConvertToMoveDirection(side));
        if (i + 1 < line.size()) {  // the last one is the middle of the explosion
            Blast::Hit(*line[i], {Interact::Explosion::Fire, true});
        }
    }
    // With an empty line there is nothing to pass, and the rocket explodes in the cell it started
    // from.
    const engine::Ref<Slot> last = line.empty() ? start : line.back();
    co_await engine::Seconds(ExplodeAt(*last, side, static_cast<int>(line.size())));

    locks.clear();
    ParentRemove();
    if (LevelLogic* logic = SessionAssistant::Logic()) {
        logic->CollectEnergy(rainbowEnergy, *this);
    }
    EventManager::Notify(&IRocketDestroyHandler::OnRocket, last);
    // Released before the wait, so that the hold does not last for the seconds in which only the
    // trail is left.
    busy.Release();
    co_await engine::Seconds(rocketDestroyDelay);
    Object().Destroy();
}

engine::Routine SwapRocket::MoveTo(engine::Vec3 place) {
    while (Object().Position() != place) {
        engine::Vec3 way = place - Object().Position();
        // The share of the remaining way that this step covers. At speed 5 a step of 0.02 s covers
        // 0.1: from 1 unit away that is a tenth of the way, from 0.05 away it is 2, and the rocket
        // is set exactly on the place. The loop compares for equality and needs that exact end.
        float part = speed * engine::Time::Delta() / way.Length();
        Object().SetPosition(part < 1 ? Object().Position() + way * part : place);
        co_await engine::NextStep();
    }
}

// Where it came from there is less to hit.
float SwapRocket::ExplodeAt(Slot& slot, Side side, int count) {
    Show::Clip(*this, "Destroy");
    Show::Sound(Constants::SWAP_ROCKET_SMASH);
    // With radius 1 a line of up to 3 cells takes the rocket out of its slot before the explosion;
    // from 4 on (4 - 2 = 2) DestroyLine does so afterwards.
    if (count - 2 <= explosionRadius) {  // its own cell is hit too
        ParentRemove();
    }
    EventManager::Notify(&IExplosionMapActivationEventHandler::OnExplosionMapActive, &slot, &slot,
                         Constants::GetExplosionMap(explosionRadius));
    MapExplosionInstruction explosion(
        Constants::GetExplosionMap(explosionRadius, Utils::ConvertToMoveDirection(side), count),
        Constants::GetImpulseMap(explosionRadius), explosionRadius, {Interact::Explosion::Fire});
    return explosion.Do(slot);
}

bool SwapRocket::DoClick(IHandlerVisitor& visitor) {
    // A lock on the piece or on its slot keeps the click from the visitor, but the result is true
    // either way.
    if (SwapUnlocked(*this) && SwapUnlocked(*GetSlot())) {
        visitor.OnClick(*this);
    }
    return true;
}

}  // namespace match3
