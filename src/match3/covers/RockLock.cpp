#include "match3/covers/RockLock.h"

#include <algorithm>

#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/Slot.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(RockLock)

static const LayerSign rockSign('"', "rocks that hold the piece", &CellData::rocks,
                                [](const Slot& slot) {
                                    auto* rocks = slot.GetChip()
                                                      ? slot.GetChip()->GetAbility<RockLock>()
                                                      : nullptr;
                                    return rocks ? rocks->GetPower() : 0;
                                });

static void PlaceRocks(Slot& slot, const CellData& cell) {
    Chip* chip = cell.rocks > 0 ? slot.GetChip() : nullptr;
    if (auto* lock = chip ? ContentAssistant::GetItem<RockLock>("RockLock") : nullptr) {
        lock->SetPower(std::min(cell.rocks, lock->MaxPower()));
        chip->AddAbility(*lock);
    }
}
static const CreationStep generateRocks(Creation::GenerateBlocks, PlaceRocks);

}  // namespace match3
