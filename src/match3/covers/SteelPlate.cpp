#include "match3/covers/SteelPlate.h"

#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/IceAbility.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/covers/LayOn.h"
#include "match3/covers/LockAbility.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(SteelPlate)

static const LayerSign steelSign('-', "steel plate below the piece, in layers",
                                 &CellData::steelPlate, [](const Slot& slot) {
                                     return slot.Get<SteelPlate>() ? slot.Get<SteelPlate>()->level
                                                                   : 0;
                                 });

static void PlaceSteelPlate(Slot& slot, const CellData& cell) {
    if (auto* plate =
            cell.steelPlate > 0 ? LayOn<SteelPlate>(slot, Constants::STEEL_PLATE) : nullptr) {
        plate->level = cell.steelPlate;
        plate->Initialize();
    }
}
static const CreationStep generateSteelPlate(Creation::GenerateSteelPlate, PlaceSteelPlate);

bool SteelPlate::IsShielded() const {
    const Chip* chip = GetChip();
    return slot->Get(Layer::Block) || slot->GetAbility<HoneyAbility>() ||
           (chip &&
            (chip->shieldsSteel || chip->GetAbility<IceAbility>() ||
             chip->GetAbilityWithDerived<LockAbility>() || chip->GetAbility<IceChestnutAbility>()));
}

bool SteelPlate::ProcessExplodeIn(Interact::ExplosionInfo explosion) {
    return !IsShielded() && Jelly::ProcessExplodeIn(explosion);
}

void SteelPlate::OnChipDestroy(Slot* targetSlot) {
    const Chip* chip = targetSlot && targetSlot == slot ? GetChip() : nullptr;
    if (chip && chip->powerup == Chip::PowerupType::Rainbow) {
        JellyCrush().Start();
    }
}

SteelPlate::Crush SteelPlate::GetCrush() const {
    return {Constants::STEEL_PLATE_CRACK_SOUND, Constants::STEEL_PLATE_BREAK_SOUND,
            Constants::STEEL_PLATE_CRUSH_EFFECT, ChipType::SteelPlate};
}

}  // namespace match3
