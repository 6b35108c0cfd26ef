#include "match3/pieces/WalkingAnimal.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/BlockAbility.h"
#include "match3/covers/Stone.h"
#include "match3/goals/GoalWay.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/mechanics/SeamlessMatch3MiniLogic.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(WalkingAnimal, moveSpeed, moveSpeedMultiplier, steps, voice)
FIELDS(Panther, minFieldOffset)
FIELDS(Kangaroo)

static const KnownPiece panther({.name = "Panther", .inCells = {ChipType::Panther}});
static const GoalWay wayOfPanthers(ChipType::Panther, &GoalWay::OfAll<Panther>);
static const GoalWay wayOfKangaroos(ChipType::Kangaroo, &GoalWay::OfAll<Kangaroo>);
static const KnownPiece express({.name = "Express", .inCells = {ChipType::SeamlessAnimal}});
static const KnownPiece kangaroo({.name = "Kangaroo", .inCells = {ChipType::Kangaroo}});
static const PieceLetter pantherLetter("Pan", "Panther", "panther", [](CellData& cell) {
    cell.id = static_cast<int>(ChipType::Panther);
});
static const PieceLetter expressLetter("Tor", "Express", "tortoise, which walks like a panther",
                                       [](CellData& cell) {
                                           cell.id = static_cast<int>(ChipType::SeamlessAnimal);
                                       });
static const PieceLetter kangarooLetter("Kan", "Kangaroo", "kangaroo", [](CellData& cell) {
    cell.id = static_cast<int>(ChipType::Kangaroo);
});

void WalkingAnimal::WhenCreated() {
    Chip::WhenCreated();
    EventManager::AddHandler(this);
    SessionAssistant::OnMovesCountWasChanged.Add(this, &WalkingAnimal::MovesChanged);
}

// --- when it walks

// A cell of its road may have become empty without a hit. Also after the last move: it may still
// win the level.
void WalkingAnimal::MovesChanged(int before, int now) {
    if (now < before) {
        AfterMove::Once(*this, &WalkingAnimal::Walk, Turn::Walkers);
    }
}

void WalkingAnimal::WayHasChanged(const Slot* slot) {
    if (slot && GetSlot() && Object().IsActive() && RoadOn(*slot) && !walk.IsRunning()) {
        walk = Walk().Start();
    }
}

// --- where

// A broken stone is still seen for a while, but bars no way.
static bool IsBarred(const Slot& slot) {
    const Immovable* block = slot.Get(Layer::Block);
    const auto* stone = dynamic_cast<const Stone*>(block);
    return (block && !(stone && stone->Destroying())) || slot.GetAbility<BlockAbility>();
}

bool WalkingAnimal::IsOpen(const Slot& slot) const {
    const Chip* chip = slot.GetChip();
    if (slot.Has(Locked | WaitChip) || IsBarred(slot) || (chip && !chip->IsDestroing())) {
        return false;
    }
    return RoadOn(slot) || TargetOn(slot) || dragonTarget == &slot || !slot.Has(LockSwap);
}

Slot* WalkingAnimal::SlotAhead() const {
    const Slot* slot = GetSlot();
    const PathAbility* road = slot ? RoadOn(*slot) : nullptr;
    return road ? slot->GetNearSlot(road->Direction) : nullptr;
}

Slot* WalkingAnimal::NextSlot() const {
    Slot* next = SlotAhead();
    return next && IsOpen(*next) ? next : nullptr;
}

// A road that leads round in a circle has no end, but a level has no more cells than this.
float WalkingAnimal::WayMade() const {
    constexpr int MostSteps = 200;
    int ahead = 0;
    const Slot* slot = GetSlot();
    for (; slot && !TargetOn(*slot) && ahead < MostSteps; ++ahead) {
        const PathAbility* road = RoadOn(*slot);
        slot = road ? slot->GetNearSlot(road->Direction) : nullptr;
    }
    const bool isOnItsWay = slot && stepsMade > 0;  // whoever is at home has taken the mark away
    return isOnItsWay ? static_cast<float>(stepsMade) / static_cast<float>(stepsMade + ahead) : 0;
}

// --- how

engine::Routine WalkingAnimal::Walk() {
    BusyHold animate = SessionAssistant::animate.Take("walking animal");
    BusyHold matching = SessionAssistant::matching.Take("walking animal");
    co_await engine::EndOfStep();  // by then all is hit that is hit together
    while (!ReachHome() && NextSlot()) {
        co_await MoveTo(NextSlot());
        ++stepsMade;
        HasMovedTo(*GetSlot());
    }
    LookAhead();
}

// Takes the mark away where it is at home, also when a belt has carried it there.
bool WalkingAnimal::ReachHome() {
    RoadTargetAbility* mark = GetSlot() ? TargetOn(*GetSlot()) : nullptr;
    if (mark) {
        mark->Collect();
    }
    return mark;
}

engine::Routine WalkingAnimal::MoveTo(engine::Ref<Slot> target) {
    const HeldLocks taken(*target, WaitChip);  // where two roads meet, the other one waits
    const engine::Vec3 place = target->Object().Position();
    const engine::Vec3 way = place - Object().Position();
    SetLookDirection(way.Flat());
    Show::Clip(*this, "Walk");
    Show::Sound(steps);
    const float seconds = way.Length() / (moveSpeed * moveSpeedMultiplier);
    engine::Tween::Move(*this, place, seconds).SetEase(engine::Ease::Linear);
    co_await engine::Seconds(seconds);
    target->SetChip(this);
    SettleAtOnce();
}

// --- looks

void WalkingAnimal::LookAhead() {
    if (const Slot* ahead = SlotAhead()) {
        const engine::Vec3 way = ahead->Object().Position() - GetSlot()->Object().Position();
        SetLookDirection(way.Flat());
    }
    Show::Clip(*this, "Idle");
}

void WalkingAnimal::SetLookDirection(engine::Vec2 direction) {
    if (direction == engine::Vec2()) {
        return;
    }
    _lookDirection = direction;
    if (engine::SceneObject* art = direction.x != 0 ? Object().Child("art") : nullptr) {
        art->Get<engine::SpriteRenderer>()->flipX = direction.x < 0;  // it is drawn looking right
    }
}

void WalkingAnimal::Meow() {
    Show::Sound(voice);
    Show::Clip(*this, "Meow");
    Show::Clip(*this, "Idle", Show::When::Next);
}

// --- two animals

const PathAbility* Panther::RoadOn(const Slot& slot) const {
    return slot.GetAbility<PantherPathAbility>();
}
RoadTargetAbility* Panther::TargetOn(const Slot& slot) const {
    return slot.GetAbility<PantherTargetAbility>();
}

// Where the board goes on to the right it follows the panther, so that some columns stay behind it.
void Panther::HasMovedTo(Slot& slot) {
    EventManager::Notify(&IAnimalProgressHandler::OnAnimalDoMove, &slot);
    const LevelLogic* level = SessionAssistant::Logic();
    auto* parts = level ? level->GetMatch3MiniLogic<SeamlessMatch3MiniLogic>() : nullptr;
    if (parts && slot.x > minFieldOffset) {
        parts->MoveField(slot.x - minFieldOffset);
    }
}

const PathAbility* Kangaroo::RoadOn(const Slot& slot) const {
    return slot.GetAbility<KangarooPathAbility>();
}
RoadTargetAbility* Kangaroo::TargetOn(const Slot& slot) const {
    return slot.GetAbility<KangarooTargetAbility>();
}

}  // namespace match3
