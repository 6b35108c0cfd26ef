/*
 * Answers questions about things on the board: which cell one belongs to, whether a cell's piece
 * can be swapped, which way leads from one cell to the next, and whether a cell takes a booster.
 */
#include "match3/board/Touched.h"

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/moves/SwapExtension.h"
#include "match3/pieces/Chip.h"
#include "match3/pieces/WaterNomadChip.h"

namespace match3 {

Slot* Touched::CellOf(const engine::Component& item) {
    if (auto* slot = dynamic_cast<const Slot*>(&item)) {
        return const_cast<Slot*>(slot);
    }
    if (auto* chip = dynamic_cast<const Chip*>(&item)) {
        return chip->GetSlot();
    }
    if (auto* layer = dynamic_cast<const Immovable*>(&item)) {
        return layer->slot;
    }
    // What is none of the kinds above but has coordinates is looked up on the main board; anything
    // else gives null.
    auto* cover = dynamic_cast<const IAbility*>(&item);
    return cover ? FieldAssistant::Main().GetSlot(cover->X(), cover->Y()) : nullptr;
}

bool Touched::IsFree(const Slot& slot) {
    return slot.GetChip() && SwapUnlocked(slot) && SwapUnlocked(*slot.GetChip());
}

Side Touched::SideTowards(const Slot& target, const Slot& from) {
    for (Side side : Utils::straightSides) {
        if (target.GetNearSlot(side) == &from) {
            // The side is found as target sees it and turned round: with from on its Left, the
            // answer is Right. Cells that are not linked straight, also because of a wall, give
            // Null.
            return Utils::MirrorSide(side);
        }
    }
    return Side::Null;
}

bool Touched::TakesBooster(const Slot& slot) {
    const Chip* chip = slot.GetChip();
    // A piece of the chipType "Empty" counts as none here.
    bool isBareBelt = slot.Get(Layer::Transporter) && (!chip || chip->chipType == "Empty");
    const bool isDivedWhale = chip && IsOneOf<WaterNomadChip>(*chip) && chip->Levels() == 0;
    return !slot.Get(Layer::Obstacle) && !isBareBelt && !isDivedWhale;
}

}  // namespace match3
