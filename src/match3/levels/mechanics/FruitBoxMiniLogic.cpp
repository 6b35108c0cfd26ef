#include "match3/levels/mechanics/FruitBoxMiniLogic.h"

#include <utility>

#include "match3/board/Slot.h"
#include "match3/levels/files/LevelData.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/AfterMove.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(FruitBoxMiniLogic)

static bool HasFruitBox(const FieldData& level) {
    return level.AnyCell([](const CellData& cell) { return cell.isFruitBox; });
}

static const KnownMechanic leftovers({.name = "FruitBox",
                                      .type = FruitBoxMiniLogic::StaticType,
                                      .isWanted = HasFruitBox,
                                      .place = 12});

void FruitBoxMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    AfterMove::Always(*this, Turn::Spawners, Moves::OnlyNewest, &FruitBoxMiniLogic::CheckChipsList);
}

void FruitBoxMiniLogic::ResetAll() {
    LevelMiniLogic::ResetAll();
    allFruitBoxChips.clear();
}

engine::Routine FruitBoxMiniLogic::CheckChipsList() {
    for (const engine::Ref<Chip>& chip : std::exchange(allFruitBoxChips, {})) {
        if (chip && chip->IsLost()) {
            chip->DestroyChip(Chip::Notify::Yes);
        }
    }
    co_return;
}

}  // namespace match3
