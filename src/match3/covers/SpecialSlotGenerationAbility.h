#pragma once

#include "match3/board/Ability.h"
#include "match3/levels/chipsets/WeightChipset.h"
#include "match3/levels/files/LevelData.h"

namespace match3 {

// Fills its own cell whenever that is empty: with some ordinary pieces, then with one of its
// special ones, and so on.
class SpecialSlotGenerationAbility : public Ability {
    REFLECTED(Ability)

    void Initialize(const SpeciaSlotGeneratorItem& item);
    Slot* MySlot() const { return GetSlot(); }
    int Charges() const { return charges; }
    void Attack();

    bool MakesPieces() const override { return true; }
    void EachStep() override;

private:
    void ShowIcons(const SpeciaSlotGeneratorItem& item) const;
    void GenerateUncharged();
    void GenerateCharged();

    WeightChipset chipset;
    int charges = 0;         // ordinary pieces before each special one
    int currentCharges = 0;  // of them since the last
    std::int64_t lastLook = 0;
};

}  // namespace match3
