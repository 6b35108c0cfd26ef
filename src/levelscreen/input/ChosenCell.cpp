/*
 * Keeps at most one cell chosen and reports a swap when the second tap falls on a neighbour. It
 * only reports: the caller has to carry the swap out.
 */
#include "levelscreen/input/ChosenCell.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/pieces/Chip.h"

namespace levelscreen {

using match3::Show;
using match3::Touched;

match3::Slot* ChosenCell::Get() const {
    return chosen;
}

void ChosenCell::Forget() {
    if (chosen) {
        chosen->HideSelection();
    }
    chosen = nullptr;
}

std::optional<ChosenCell::Swap> ChosenCell::Tap(match3::Slot& slot, std::string_view sound) {
    if (chosen == &slot) {
        if (match3::Chip* chip = slot.GetChip()) {
            Show::Clip(*chip, match3::Constants::CHIP_TAP_SQUASH_ANIM);
            Show::Clip(*chip, "Idle", Show::When::Next);
        }
        Forget();
        return {};
    }
    // The first cell is tested again, since it may have stopped being free after its own tap. The
    // swap takes the chip from it without another check.
    if (chosen && Touched::IsFree(*chosen)) {
        match3::Side side = Touched::SideTowards(slot, *chosen);
        if (side != match3::Side::Null) {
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

}  // namespace levelscreen
