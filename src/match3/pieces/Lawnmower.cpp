/*
 * Runs a mower that waits while fruit fills its tank, then drives in a straight line and explodes
 * at the end. Initialize reads direction, speed, blast radius and tank from the cell and ties the
 * full tank to DestroyLine, which runs after the move. DestroyLine asks NextSlot for each further
 * cell, hits the cells it leaves and hands the last one to ExplodeAt. The tank also holds the
 * colour and the missing fruit, so those are asked of it and not kept here.
 */
#include "match3/pieces/Lawnmower.h"

#include <algorithm>
#include <optional>
#include <stdexcept>

#include "engine/motion/Tween.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Driving.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/BidirectionalDrill.h"
#include "match3/covers/BlockAbility.h"
#include "match3/events/Handlers.h"
#include "match3/goals/FruitTank.h"
#include "match3/goals/GoalWay.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/pieces/SpriteResources.h"
#include "match3/powerups/Blast.h"
#include "match3/powerups/MapExplosionInstruction.h"

namespace match3 {

FIELDS(Lawnmower, moveSpeed)

// --- how machines are written

static const GoalWay way(ChipType::Lawnmower, &GoalWay::OfAll<Lawnmower>);
static const KnownPiece mower({.name = "Lawnmower", .inCells = {ChipType::Lawnmower}});
static const PieceLetter mowerLetter(
    "M", "Lawnmower", "lawnmower that fruit fills",
    [](CellData& cell, int colour) {
        cell.id = static_cast<int>(ChipType::Lawnmower);
        cell.lawnmowerTargetColor = colour;
        cell.destroyExplosionRadius = 1;
    },
    [](const Chip& chip) { return static_cast<const Lawnmower&>(chip).TargetColor(); });

// Machines sit in two places: the mower is a slot's chip, the drill lies in its block layer. A
// slot with neither has no direction.
static std::optional<MoveDirection> DirectionOn(const Slot& slot) {
    if (auto* lawnmower = dynamic_cast<const Lawnmower*>(slot.GetChip())) {
        return lawnmower->Direction();
    }
    if (auto* drill = dynamic_cast<const BidirectionalDrill*>(slot.Get(Layer::Block))) {
        return drill->Direction();
    }
    return std::nullopt;
}
static const LayerSign directionSign(
    '\\', "where a machine goes: 1 down, 2 up, 3 left, 4 right",
    [](CellData& cell, int side) { cell.lawnmowerDirection = side - 1; },
    [](const CellData& cell) { return cell.lawnmowerDirection + 1; },
    [](const Slot& slot) {
        const std::optional<MoveDirection> direction = DirectionOn(slot);
        return direction ? static_cast<int>(*direction) + 1 : 0;
    });

// --- waiting

void Lawnmower::Initialize(const CellData* cell) {
    _moveDirection = static_cast<MoveDirection>(cell ? cell->lawnmowerDirection : -1);
    // A missing cell counts as direction -1, which has to end here, because the lines below read
    // the cell without asking for null.
    if (SideOf(_moveDirection) == Side::Null) {
        Object().Destroy();
        throw std::invalid_argument("a lawnmower without a direction");
    }
    moveSpeed = cell->lawnmowerSpeed > 0 ? cell->lawnmowerSpeed : moveSpeed;
    _destroyExplosionRadius =
        std::clamp(cell->destroyExplosionRadius, 0, Constants::BOMB_MAX_RADIUS);
    auto& tank = Object().Need<FruitTank>();
    // The bottle count sets the tank's size when it is given; otherwise the cell's hit points do.
    tank.Open(cell->lawnmowerTargetColor,
              cell->lawnmowerBottleCount > 0 ? cell->lawnmowerBottleCount : cell->hp);
    // The drive waits for the end of the move and doesn't start in the middle of the one that
    // filled the tank.
    tank.OnFull.Add(this, [this] { AfterMove::Once(*this, &Lawnmower::DestroyLine); });
    Dress();
}

int Lawnmower::TargetColor() const {
    return Object().Need<FruitTank>().Colour();
}

int Lawnmower::Levels() const {
    return Object().Need<FruitTank>().Missing();
}

float Lawnmower::WayMade() const {
    return Object().Need<FruitTank>().Filled();
}

// It is drawn to the right, upwards and downwards.
void Lawnmower::Dress() const {
    const bool isUpright =
        _moveDirection == MoveDirection::Up || _moveDirection == MoveDirection::Down;
    const char* bodies = _moveDirection == MoveDirection::Up     ? "LawnmowersUp"
                         : _moveDirection == MoveDirection::Down ? "LawnmowersDown"
                                                                 : "Lawnmowers";
    BoardArt::Show(*this, SpriteListResource::Get(bodies, TargetColor()), "art/body");
    BoardArt::Show(*this, SpriteListResource::Get("LawnmowerTanks", TargetColor()),
                   "art/body/tank/filling");
    BoardArt::Show(*this, SpriteListResource::Get("Fruits", TargetColor()), "art/body/tank/fruit");
    BoardArt::SetVisible(*this, !isUpright, "art/body/wheels");
    if (engine::SceneObject* body = Object().Child("art/body")) {
        // There is no picture for left, so the one for right is mirrored.
        body->SetScale({_moveDirection == MoveDirection::Left ? -1.f : 1.f, 1, 1});
    }
}

// --- mowing

Slot* Lawnmower::NextSlot(const Slot& slot) const {
    // The drive ends at the board's edge, at a block or at an obstacle. An ordinary piece in the
    // next cell doesn't stop it.
    Slot* next = slot.GetNearSlot(SideOf(_moveDirection));
    const bool isFree = next && !next->GetAbility<BlockAbility>() && !next->Get(Layer::Block) &&
                        !next->Get(Layer::Obstacle);
    return isFree ? next : nullptr;
}

engine::Routine Lawnmower::DestroyLine() {
    constexpr float SecondsToStart = 0.1f;
    _activated = true;
    // Marks the mower as going before its first wait, so the rest of the board can tell during the
    // whole drive.
    SetDestroing();
    SessionAssistant::RaiseEventCount();
    const engine::Ref<Slot> start = GetSlot();
    engine::Ref<Slot> slot = start;
    int steps = 0;
    BoardArt::SetVisible(*this, false, "art/body/tank");
    Show::Clip(*this, "Drive");
    Show::Sound(Constants::FRUIT_ROCKET_FLY);
    co_await engine::Seconds(SecondsToStart);
    Blast::TellActivation(start, NextSlot(*start));
    // The way is looked up anew after each cell, so changes on the board during the drive count.
    // With three free cells ahead it hits the start and the first two, then leaves the loop on the
    // third with steps at 3.
    while (engine::Ref<Slot> next = NextSlot(*slot)) {
        Blast::Hit(*slot, {Interact::Explosion::Fire, true});
        // The time for one cell follows from the speed, and the linear easing keeps the mower from
        // slowing down at each cell.
        const float seconds = Board::slotOffset / moveSpeed;
        engine::Tween::Move(*this, next->Object().Position(), seconds)
            .SetEase(engine::Ease::Linear);
        co_await engine::Seconds(seconds);
        EventManager::Notify(&IRocketFlightPathEventHandler::OnRocketFly, start->x, start->y, next,
                             _moveDirection);
        slot = next;
        ++steps;
    }
    // The last cell gets no hit of its own in the loop; the explosion takes care of it, and its
    // length is waited for before the mower is collected.
    co_await engine::Seconds(ExplodeAt(*slot, steps));
    SessionAssistant::Collect(ChipType::Lawnmower, *this, Constants::LAWNMOWER_COLLECT_EFFECT);
    HideChip();
}

// Where it came from there is less to hit.
float Lawnmower::ExplodeAt(Slot& slot, int steps) {
    Show::Sound(Constants::SWAP_ROCKET_SMASH);
    BoardArt::SetVisible(*this, false);
    // Close to its start the mower leaves its cell before the blast: with radius 1 that holds for
    // up to 3 steps, and from 4 on it stays.
    if (steps - 2 <= _destroyExplosionRadius) {  // its own cell is hit too
        ParentRemove();
    }
    EventManager::Notify(&IExplosionMapActivationEventHandler::OnExplosionMapActive, &slot, &slot,
                         Constants::GetExplosionMap(_destroyExplosionRadius));
    // The blast uses a map that depends on direction and steps, while the event above announces
    // the one for the radius alone.
    const MapExplosionInstruction explosion(
        Constants::GetExplosionMap(_destroyExplosionRadius, _moveDirection, steps),
        Constants::GetImpulseMap(_destroyExplosionRadius), _destroyExplosionRadius,
        {Interact::Explosion::Fire});
    return explosion.Do(slot);
}

}  // namespace match3
