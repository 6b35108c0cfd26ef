/*
 * Lays bushes and bottles on cells and gives out a ladybird for each hit that counts, until the
 * level is used up and the cell is freed. Both kinds share the crushing code; the bottle only puts
 * a check of the event count in front of it.
 */
#include "match3/covers/BerriesBush.h"

#include <algorithm>

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/KnownBlock.h"
#include "match3/covers/LayOn.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(BerriesBush)
FIELDS(Bottle)

static void PlaceLadybirds(Slot& slot, const CellData& cell) {
    auto* home = LayOn<BerriesBush>(slot, cell.bottleCapacity > 0 ? "Bottle" : "BerriesBush");
    if (home) {
        // The level is set before Initialize, which picks the picture by it. A cell with hp 0
        // still gets one ladybird.
        home->level = std::max(cell.hp, 1);
        home->Initialize();
    }
}
static const KnownBlock ladybirds(ChipType::Ladybug, PlaceLadybirds);
static const PieceLetter letters[]{
    {"Bu", "BerriesBush", "bush with ladybirds",
     [](CellData& cell) { cell.fruit = static_cast<int>(ChipType::Ladybug); }},
    {"Bo", "Bottle", "bottle of ladybirds",
     [](CellData& cell) {
         cell.fruit = static_cast<int>(ChipType::Ladybug);
         cell.bottleCapacity = 1;
     }},
};

// Replaces the crushing of Block without its check of the event count: two matches beside a bush
// in one event take two ladybirds. The test of the level keeps a used-up bush from being collected
// and destroyed again.
void BerriesBush::TryCrush() {
    if (level < 1) {
        return;
    }
    Show::Sound(Constants::BLOCK_CRUSH_SOUND);
    Show::Effect("TurfCrush", Object().WorldPosition());
    Show::Clip(*this, Constants::CHIP_TAP_SQUASH_ANIM);
    SessionAssistant::Collect(ChipType::Ladybug, *this, Constants::BERRY_FROM_BUSH_COLLECT_EFFECT);
    --level;
    if (level < 1) {
        // The cell is freed before the handlers hear of it, so they find it back in play.
        FreeCell();
        EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, slot);
        Object().Destroy();
    }
}

void Bottle::Initialize() {
    BerriesBush::Initialize();
    // Hits in the event in which the bottle is laid don't count.
    lastEvent = SessionAssistant::EventCount();
}

void Bottle::TryCrush() {
    if (lastEvent != SessionAssistant::EventCount()) {
        lastEvent = SessionAssistant::EventCount();
        BerriesBush::TryCrush();
    }
}

}  // namespace match3
