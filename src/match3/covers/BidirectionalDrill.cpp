/*
 * Sets up a drill with a fruit tank and, once the tank is full, sends an explosion along its line
 * in two opposite directions. Filling the tank only books DestroyLine with AfterMove; that routine
 * starts one DirectionDestroy for each way and removes the drill when both are done.
 */
#include "match3/covers/BidirectionalDrill.h"

#include <stdexcept>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Driving.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/KnownBlock.h"
#include "match3/covers/LayOn.h"
#include "match3/goals/FruitTank.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AfterMove.h"
#include "match3/pieces/Chip.h"
#include "match3/pieces/SpriteResources.h"

namespace match3 {

FIELDS(BidirectionalDrill)

static void PlaceDrill(Slot& slot, const CellData& cell) {
    if (auto* drill = LayOn<BidirectionalDrill>(slot, Constants::BIDIRECTIONAL_DRILL)) {
        // The direction comes straight from the level data as a number, and one that has no side
        // throws here, before the tank is opened.
        drill->SetMoveDirection(static_cast<MoveDirection>(cell.lawnmowerDirection));
        // The bottle count decides when it is above 0, else hp: a count of 0 with hp 5 makes a
        // tank for 5.
        drill->Object().Need<FruitTank>().Open(
            cell.lawnmowerTargetColor,
            cell.lawnmowerBottleCount > 0 ? cell.lawnmowerBottleCount : cell.hp);
        BoardArt::Show(*drill, SpriteListResource::Get("Fruits", cell.lawnmowerTargetColor),
                       "art/fruit");
        drill->Initialize();
    }
}
static const KnownBlock drill(ChipType::BidirectionalDrill, PlaceDrill);
static const PieceLetter drillLetter(
    "Dr", "BidirectionalDrill", "drill that fruit fills",
    [](CellData& cell, int colour) {
        cell.fruit = static_cast<int>(ChipType::BidirectionalDrill);
        cell.lawnmowerTargetColor = colour;
    },
    nullptr);

void BidirectionalDrill::Initialize() {
    Block::Initialize();
    Object().Need<FruitTank>().OnFull.Add(
        this, [this] { AfterMove::Once(*this, &BidirectionalDrill::DestroyLine); });
}

// Throws before anything is stored, so a bad value leaves the old direction. Up and Down turn the
// picture alike, because the drill runs both ways and only its axis shows.
void BidirectionalDrill::SetMoveDirection(MoveDirection direction) {
    if (SideOf(direction) == Side::Null) {
        throw std::invalid_argument("a drill without a direction");
    }
    _directDirection = direction;
    const bool isUpright = direction == MoveDirection::Up || direction == MoveDirection::Down;
    BoardArt::Turn(*this, isUpright ? 90.f : 0.f, "art/bits");
}

engine::Routine BidirectionalDrill::DestroyLine() {
    Show::Sound("Drill");
    Show::Clip(*this, "Drill");
    // Both ways are started before either is awaited, so they run side by side: with 3 open cells
    // on one side and 5 on the other it takes about 0.5 seconds, not 0.8.
    const engine::RoutineHandle there = DirectionDestroy(_directDirection).Start();
    const engine::RoutineHandle back =
        DirectionDestroy(Utils::GetReversDirection(_directDirection)).Start();
    // The drill has to outlast both routines, since they belong to it and read its slot.
    co_await there;
    co_await back;
    Show::Effect(Constants::STEEL_PLATE_CRUSH_EFFECT, Object().WorldPosition());
    Object().Destroy();
}

engine::Routine BidirectionalDrill::DirectionDestroy(MoveDirection direction) {
    constexpr float SecondsForCell = 0.1f;
    const Side side = SideOf(direction);
    engine::Ref<Slot> next = slot->GetNearSlot(side);
    // Ends at the edge of the board or before the first cell with a block or an obstacle, which
    // isn't hit itself. The cell is tested before the pause, not again after it.
    while (next && !next->Get(Layer::Block) && !next->Get(Layer::Obstacle)) {
        co_await engine::Seconds(SecondsForCell);
        Show::Effect(Constants::BLOCK_CLICK_EFFECT, next->Object().WorldPosition());
        // The piece is looked up after the pause, as another may have come to lie there meanwhile.
        if (Chip* chip = next->GetChip()) {
            chip->OnExplode({Interact::Explosion::Fire});
        }
        next = next->GetNearSlot(side);
    }
}

}  // namespace match3
