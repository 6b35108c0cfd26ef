#include "engine/base/Random.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/levels/mechanics/DragonTargetFinder.h"
#include "match3/pieces/Chip.h"
#include "match3/pieces/IceMushroom.h"
#include "match3/pieces/MushroomChip.h"

// Hearts, hats and mushrooms are collected at the bottom of the board: who wants to help them hits
// what lies below.

namespace match3 {

using Slots = DragonTargetFinder::Slots;

// The cells to the left of these, then those to the right.
Slot* DragonTargetFinder::GetBeside(const Slots& slots, const Slots& blacklist) {
    Slots beside;
    for (Side side : {Side::Left, Side::Right}) {
        for (const Slot* slot : slots) {
            if (Slot* neighbour = slot->GetNearSlot(side)) {
                beside.push_back(neighbour);
            }
        }
    }
    return Draw(beside, blacklist);
}

Slot* DragonTargetFinder::GetBelow(ChipType falling, const Slots& blacklist) {
    Slots below;
    for (const Chip* chip : FieldAssistant::Main().allChips) {
        Slot* slot = chip->id == static_cast<int>(falling) ? chip->GetSlot() : nullptr;
        if (slot && slot->GetNearSlot(Side::Bottom)) {
            below.push_back(slot->GetNearSlot(Side::Bottom));
        }
    }
    Slot* drawn = Draw(below, blacklist);
    return drawn ? drawn : GetBeside(below, blacklist);
}

// --- mushrooms

// A hit there makes room. For frozen mushrooms others in the way may be hit, but not frozen ones.
static bool IsSuiteble(const Slot& slot, const engine::Type& inVain) {
    const Chip* chip = slot.GetChip();
    return !slot.passable && !slot.water && !(chip && chip->GetType().Is(inVain));
}

static Slot* GetSideSlot(const Slot& slot, const engine::Type& inVain) {
    Slots sides;
    for (Side side : {Side::BottomLeft, Side::BottomRight}) {
        Slot* neighbour = slot.GetNearSlot(side);
        if (neighbour && IsSuiteble(*neighbour, inVain)) {
            sides.push_back(neighbour);
        }
    }
    return sides.empty() ? nullptr : engine::Random::Rules().Pick(sides);
}

static Slot* GetBottomSlot(const Slot& from, const engine::Type& inVain) {
    Slot* slot = from.GetNearSlot(Side::Bottom);
    while (slot && !IsSuiteble(*slot, inVain)) {
        slot = slot->GetNearSlot(Side::Bottom);
    }
    return slot ? slot : GetSideSlot(from, inVain);
}

// One that falls out of a block is helped by a hit there.
static Slot* GetSlotForMushroom(const Chip& mushroom, const engine::Type& inVain) {
    if (const Slot* slot = mushroom.GetSlot()) {
        return GetBottomSlot(*slot, inVain);
    }
    const SlotForChip* before = mushroom.prevSlot;
    return before && before->GetSlot().HasBlock() ? &before->GetSlot() : nullptr;
}

// One under ice is hit itself.
Slot* DragonTargetFinder::GetForMushroom(ChipType goal, const Slots& blacklist) {
    const engine::Type& inVain =
        goal == ChipType::Jam ? MushroomChip::StaticType() : IceMushroom::StaticType();
    std::vector<const Chip*> mushrooms;
    Slots slots;
    for (const Chip* chip : FieldAssistant::Main().allChips) {
        if (Touched::IsOneOf<MushroomChip>(*chip)) {
            mushrooms.push_back(chip);
            if (chip->GetSlot() && !chip->EmptyAbilityList()) {
                slots.push_back(chip->GetSlot());
            }
        }
    }
    if (Slot* covered = Draw(slots, blacklist)) {
        return covered;
    }
    for (const Chip* mushroom : mushrooms) {
        if (Slot* slot = GetSlotForMushroom(*mushroom, inVain)) {
            slots.push_back(slot);
        }
    }
    Slot* drawn = Draw(slots, blacklist);
    return drawn ? drawn : GetBeside(slots, blacklist);
}

}  // namespace match3
