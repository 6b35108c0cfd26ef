#include "match3/pieces/AutoFeeder.h"

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(AutoFeeder, fillings)

static const PieceLetter troughLetter("Tr", "AutoFeeder", "trough that brings three ladybirds",
                                      [](CellData& cell) { cell.ladyBug = 3; });

static void PlaceTrough(Slot& slot, const CellData& cell) {
    if (cell.ladyBug > 0 && cell.yogurt < 1) {
        FieldAssistant::Main().GetNew(Constants::BERRIES_BUSH, slot, &cell);
    }
}
static const CreationStep generateTroughs(Creation::GenerateBottles, PlaceTrough);

void AutoFeeder::Initialize(const CellData* cell) {
    level = startLevel = cell ? cell->ladyBug : 1;
    SetFilled();
}

// Only an empty one looks empty.
void AutoFeeder::SetFilled() {
    const int pictures = static_cast<int>(fillings.size());
    BoardArt::ShowLevel(*this, fillings, (level * pictures + startLevel - 1) / startLevel);
}

void AutoFeeder::Attack() {
    if (level < 1) {
        return;
    }
    Show::Clip(*this, "attack");
    Show::Sound(Constants::FEEDING_TROUGH);
    SessionAssistant::Collect(ChipType::Ladybug, *this, "LadybugCollectEffect");
    --level;
    if (level > 0) {
        SetFilled();
        return;
    }
    Slot* slot = GetSlot();
    HideChip();
    EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, slot);
}

bool AutoFeeder::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

bool AutoFeeder::DoMatchNear(int) {
    Attack();
    return true;
}

}  // namespace match3
