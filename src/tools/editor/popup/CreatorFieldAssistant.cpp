#include "tools/editor/popup/CreatorFieldAssistant.h"

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace tools::NewCreator {

using match3::Chip;
using match3::FieldAssistant;

// A new board plays by itself, as far as nobody holds it.
void CreatorFieldAssistant::CreateField(const match3::FieldData& data) {
    FieldAssistant::CreateField(data);
    match3::SessionAssistant::Main().PauseSession();
    ForcePotitions();
    HideRandomChips(false);
}

void CreatorFieldAssistant::ForcePotitions() {
    for (Chip* chip : FieldAssistant::Main().allChips) {
        if (chip->parentSlot) {
            chip->SettleAtOnce();
        }
    }
}

void CreatorFieldAssistant::HideRandomChips(bool enable) {
    match3::Board& board = FieldAssistant::Main();
    for (match3::Slot* slot : board.allSlots) {
        const match3::CellData& cell = board.GetCell(*slot);
        const bool isRandom = cell.exists && cell.fruit == -1 && cell.id == -1;
        Chip* chip = slot->GetChip();
        engine::SceneObject* art = chip ? chip->Object().Child("art") : nullptr;
        if (isRandom && art && chip->chipType == "Berry") {
            art->SetActive(enable);
        }
    }
}

}  // namespace tools::NewCreator
