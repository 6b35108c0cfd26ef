/*
 * Remembers the first of two tapped cells and turns the second tap into a swap. Tap either returns
 * the swap or changes the choice itself; Forget is the one way a choice ends, so the highlight
 * goes with it.
 */
#include "match3/input/ChosenCell.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/pieces/Chip.h"

namespace match3 {

Slot* ChosenCell::Get() const {
    return chosen;
}

void ChosenCell::Forget() {
    if (chosen) {
        chosen->HideSelection();
    }
    chosen = nullptr;
}

std::optional<ChosenCell::Swap> ChosenCell::Tap(Slot& slot, std::string_view sound) {
    if (chosen == &slot) {
        // A second tap on the same cell takes the choice back.
        if (Chip* chip = slot.GetChip()) {
            Show::Clip(*chip, Constants::CHIP_TAP_SQUASH_ANIM);
            Show::Clip(*chip, "Idle", Show::When::Next);
        }
        Forget();
        return {};
    }
    if (chosen && Touched::IsFree(*chosen)) {
        Side side = Touched::SideTowards(slot, *chosen);
        if (side != Side::Null) {
            // The choice stays as it is here, so whoever carries out the swap has to call Forget.
            // The piece is dereferenced untested: the IsFree test above has to come first.
            return Swap{*chosen->GetChip(), side};
        }
    }
    Forget();
    if (Touched::IsFree(slot)) {
        chosen = &slot;
        slot.ShowSelection();
        Show::Sound(sound);
    }
    return {};
}

}  // namespace match3
