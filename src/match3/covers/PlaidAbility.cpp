#include "match3/covers/PlaidAbility.h"

#include "engine/base/Format.h"
#include "match3/board/ChipType.h"
#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/covers/Area.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/files/BoardLetters.h"

namespace match3 {

FIELDS(PlaidAbility)

constexpr int PlaidInCell = static_cast<int>(ChipType::PlaidAbility);

static bool HasPlaid(const Slot& slot) {
    return slot.Get(Layer::Plaid);
}

static const LayerSign plaidSign(
    '&', "blanket below the piece", [](CellData& cell, int) { cell.plaidAbility = PlaidInCell; },
    [](const CellData& cell) { return cell.plaidAbility == PlaidInCell ? 1 : 0; },
    [](const Slot& slot) { return HasPlaid(slot) ? 1 : 0; });

static void PlacePlaid(Slot& slot, const CellData& cell) {
    if (cell.plaidAbility == PlaidInCell) {
        LayOn<PlaidAbility>(slot, Constants::PLAID_ABILITY);
    }
}
static const CreationStep generatePlaid(Creation::GeneratePlaidAbility, PlacePlaid);

void PlaidAbility::WhenCreated() {
    Immovable::WhenCreated();
    EventManager::AddHandler(this);
}

void PlaidAbility::UpdatePlaidBorder() {
    if (!slot) {
        return;
    }
    Area::DrawBorders(*this, *slot, HasPlaid);
    const char* side = init ? "" : Area::GetRandomSide(*slot, HasPlaid);
    if (*side) {
        init = true;
        Show::Clip(*this, engine::Format("Runs{0}", side));
    }
}

void PlaidAbility::OnDestroyWall(Slot* wallSlot) {
    if (slot && wallSlot && (wallSlot == slot || Board::IsSlotNear(*wallSlot, *slot))) {
        UpdatePlaidBorder();
    }
}

}  // namespace match3
