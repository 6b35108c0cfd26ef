/*
 * Decides which cell a resting piece goes to next and hands it over with SetChip. GravityReaction
 * tries the two slants and then the way straight down. A slant is taken only when the way down is
 * blocked and nothing is to be expected from the target's own column, so a sliding piece doesn't
 * take the place of a falling one. Slide and MoveBottom work on the chip that GravityReaction has
 * just stored, so they must not be called without it.
 */
#include "match3/board/SlotGravity.h"

#include "match3/board/Slot.h"
#include "match3/board/SlotForChip.h"
#include "match3/board/SlotGenerator.h"
#include "match3/covers/Portal.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(SlotGravity)

// --- what a cell lets happen

static bool HasAbilityThat(const AbilityRoot& root, bool (Ability::*does)() const) {
    return root.AnyAbility([does](const Ability& ability) { return (ability.*does)(); });
}

static bool MakesPieces(const Slot& slot) {
    return slot.Generator() || HasAbilityThat(slot, &Ability::MakesPieces);
}

static bool TakesFallingPiece(const Slot* slot) {
    return slot && slot->gravity && !slot->Has(LockGravity | WaitChip) && !slot->GetChip();
}

static bool SlotSlideReady(const Slot* slot) {
    // A passable cell is no place to stop and one that makes pieces fills itself, so neither can
    // be the end of a slide.
    if (!TakesFallingPiece(slot) || slot->passable || MakesPieces(*slot)) {
        return false;
    }
    const Portal* portal = slot->Get<Portal>();
    return !portal || portal->isInput;
}

// A piece that still falls there doesn't count: the one above waits for it.
static bool SlotBlockGravity(const Slot* slot) {
    if (!slot) {
        // No link downwards, be it the end of the column or a wall, counts as blocked; this is
        // what lets a piece slide off the lowest cell.
        return true;
    }
    const Chip* chip = slot->GetChip();
    return (chip && !chip->IsMoving()) || slot->Get(Layer::Obstacle) || slot->HasBlock() ||
           HasAbilityThat(*slot, &Ability::BlocksWay);
}

// Nothing can fall out of it.
static bool CantGravitySlot(const Slot& slot) {
    const Chip* chip = slot.GetChip();
    // An empty cell counts too, which lets LockedLine and NotSlotGeneratorLine climb over it.
    return !chip || chip->Has(LockGravity) || HasAbilityThat(*chip, &Ability::HoldsPiece) ||
           HasAbilityThat(slot, &Ability::HoldsPiece);
}

// Whether something closes the column above.
static bool LockedLine(const Slot& from) {
    const Slot* slot = &from;
    while (const Slot* above = slot->GetNearSlot(Side::Top)) {
        if (slot->GetChip() || !(CantGravitySlot(*above) || above->passable)) {
            return false;
        }
        const Chip* chip = above->GetChip();
        // With empty cells at y = 2 and 3 and a block at y = 4, the climb from y = 2 ends here
        // with true. This is asked before the generator, so a generator in a blocked cell doesn't
        // open the column.
        if (above->Get(Layer::Obstacle) || above->HasBlock() || above->Has(LockGravity) ||
            (chip && chip->Has(LockGravity))) {
            return true;
        }
        if (above->Generator()) {
            return false;
        }
        slot = above;
    }
    // The top was reached and nothing closes the column. Whether it can still bring a piece is for
    // NotSlotGeneratorLine to say.
    return false;
}

// Whether nothing can come down the column.
static bool NotSlotGeneratorLine(const Slot& from) {
    const Slot* slot = &from;
    while (const Slot* above = slot->GetNearSlot(Side::Top)) {
        if (slot->GetChip() || !CantGravitySlot(*above) || MakesPieces(*above)) {
            return false;
        }
        const Portal* portal = above->Get<Portal>();
        const Slot* connected = portal ? portal->GetConnectedSlot() : nullptr;
        // Pieces may come through the portal as long as the cell at its other end has gravity and
        // is not Locked.
        if (connected && connected->gravity && !connected->Has(Locked)) {
            return false;
        }
        slot = above;
    }
    return true;
}

// Nothing will fall into it from above.
static bool IsCutOffAbove(const Slot& slot) {
    const Slot* above = slot.GetNearSlot(Side::Top);
    if (!above) {
        return true;
    }
    bool closed = LockedLine(slot) || NotSlotGeneratorLine(slot);
    // An ordinary cell above leaves the decision to the first answer. A passable one doesn't: the
    // column over it must be locked as well, unless it ends there.
    bool closedFurtherUp = !above->passable || !above->GetNearSlot(Side::Top) || LockedLine(*above);
    return closed && closedFurtherUp;
}

// --- the piece's next cell

static bool IsFree(const Slot* slot) {
    return slot && !slot->GetChip();
}

void SlotGravity::GravityReaction() {
    chip = slot->GetChip();
    bool hasRoom = IsFree(slot->GetNearSlot(Side::Bottom)) ||
                   IsFree(slot->GetNearSlot(Side::BottomLeft)) ||
                   IsFree(slot->GetNearSlot(Side::BottomRight));
    // The slides are tried first but don't compete with the fall, since Slide refuses while the
    // way down is not blocked. Left goes before right.
    if (!chip || !hasRoom || !MayLeave(*chip) || SlideLeft() || SlideRight()) {
        return;
    }
    Slot* below = slot->GetNearSlot(Side::Bottom);
    if (!TakesFallingPiece(below)) {
        return;
    }
    if (below->passable) {
        // From y = 4 over passable cells at 3 and 2, the piece is given the cell at y = 1 in one
        // go. If no cell further down can take it, it stays where it is.
        MoveBottom(below->GetNearSlot(Side::Bottom));
    } else {
        below->SetChip(chip);
    }
}

bool SlotGravity::MayLeave(const Chip& piece) const {
    // A piece still on its way has to reach its home before it is sent on.
    return piece.IsAtHome() && !piece.Has(LockGravity | CollapseToPowerup) &&
           !slot->Has(Locked | LockGravity);
}

bool SlotGravity::SlideLeft() {
    Slot* target = slot->GetNearSlot(Side::BottomLeft);
    // Two walls in one upright line, past the corner: from x = 3, y = 2 to x = 2, y = 1 they are
    // the left wall of the upper cell and the right wall of the lower one. Slot cuts a slanted
    // link only for two walls of the same cell, so this case is checked here.
    return Slide(target, target && slot->HasWall(Side::Left) && target->HasWall(Side::Right));
}

bool SlotGravity::SlideRight() {
    Slot* target = slot->GetNearSlot(Side::BottomRight);
    return Slide(target, target && slot->HasWall(Side::Right) && target->HasWall(Side::Left));
}

bool SlotGravity::Slide(Slot* target, bool wallsBetween) {
    const Portal* portal = slot->Get<Portal>();
    if ((portal && portal->isInput) || !SlotSlideReady(target) || wallsBetween ||
        !SlotBlockGravity(slot->GetNearSlot(Side::Bottom)) || !IsCutOffAbove(*target)) {
        return false;
    }
    target->SetChip(chip);
    return true;
}

// Through all cells that pieces don't stop in.
bool SlotGravity::MoveBottom(Slot* target) {
    while (TakesFallingPiece(target)) {
        if (!target->passable) {
            target->SetChip(chip);
            return true;
        }
        target = target->GetNearSlot(Side::Bottom);
    }
    return false;
}

void SlotGravity::WhenCreated() {
    slot = Object().Get<Slot>();
}

}  // namespace match3
