#include <algorithm>
#include <stdexcept>

#include "engine/base/Log.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/levels/ChipSet.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/powerups/Bomb.h"

// New pieces, and those that take another's place.

namespace match3 {

Chip* FieldAssistant::GetNew(std::string_view name, int x, int y, engine::Vec3 place,
                             const CellData* cell, Seat seat) {
    Chip* chip = ContentAssistant::GetItem<Chip>(name, place, chipFolder);
    if (!chip) {
        return nullptr;
    }
    chip->Initialize(cell);
    if (Slot* slot = seat == Seat::InCell ? GetSlot(x, y) : nullptr) {
        slot->SetChip(chip);
    }
    return chip;
}

// A level may ask for more than there is: then the piece has no such cover.
static void Lay(std::string_view name, int power, Chip& chip) {
    Ability* ability = power > 0 ? ContentAssistant::GetItem<Ability>(name) : nullptr;
    if (!ability) {
        return;
    }
    try {
        ability->SetPower(power);
        chip.AddAbility(*ability);
    } catch (const std::out_of_range& error) {
        engine::Log::Error("{0} {1}: {2}", name, power, error.what());
        ability->Object().Destroy();
    }
}

void FieldAssistant::Cover(Chip& chip, int lockPow, int shellPow) {
    Lay(Constants::ICE_ABILITY, shellPow, chip);
    Lay(Constants::LOCK_ABILITY, lockPow, chip);
}

Chip* FieldAssistant::GetNewSimpleChip(int x, int y, engine::Vec3 place, int id, int lockPow,
                                       int shellPow, Seat seat) {
    auto change = std::ranges::find(ChangedItemsInfo, id, &ChangeItemInfo::fromId);
    id = change == ChangedItemsInfo.end() ? id : change->toId;
    constexpr int Turquoise = 6, Cap = 7;
    int name = id == static_cast<int>(ChipType::Water) ? Turquoise
               : id == static_cast<int>(ChipType::Jam) ? Cap
                                                       : id;
    if (name < 0 || name >= static_cast<int>(Constants::SimpleChipNames.size())) {
        engine::Log::Error("There is no plain piece of the colour {0}", id);
        return nullptr;
    }
    Chip* chip = GetNew(Constants::SimpleChipNames[name], x, y, place, nullptr, seat);
    if (chip) {
        Cover(*chip, lockPow, shellPow);
    }
    return chip;
}

Chip* FieldAssistant::GetNewRandomChip(int x, int y, engine::Vec3 place, IChipset* chipset) {
    int id = (chipset ? *chipset : ChipSet::GetChipset()).GetRandomChipId();
    if ((id >= 0 && id < FruitCount) || id == static_cast<int>(ChipType::Water)) {
        return GetNewSimpleChip(x, y, place, id);
    }
    const PieceOrigin* piece = KnownPiece::Drawn(id);
    Slot* slot = GetSlot(x, y);
    if (!piece || !slot) {
        return nullptr;
    }
    engine::Vec3 start = piece->born == Born::InCell ? slot->Object().Position() : place;
    return GetNew(piece->name, x, y, start);
}

Bomb* FieldAssistant::GetNewBombByRadius(int x, int y, engine::Vec3 place, int radius, int lockPow,
                                         int shellPow, Seat seat) {
    if (radius < 0 || radius > Constants::BOMB_MAX_RADIUS) {
        engine::Log::Warning("Invalid bomb radius: {0}", radius);
        radius = std::clamp(radius, 0, Constants::BOMB_MAX_RADIUS);
    }
    auto* bomb =
        dynamic_cast<Bomb*>(GetNew(Constants::BombNames[radius], x, y, place, nullptr, seat));
    if (bomb) {
        Cover(*bomb, lockPow, shellPow);
    }
    return bomb;
}

Chip* FieldAssistant::GetNewSwapRocket(int x, int y, engine::Vec3 place, Seat seat) {
    return GetNew(Constants::SWAPROCKET, x, y, place, nullptr, seat);
}

Chip* FieldAssistant::GetNewRainbow(int x, int y, engine::Vec3 place, Seat seat, int shellPow) {
    Chip* chip = GetNew(Constants::BombNames[4], x, y, place, nullptr, seat);
    if (chip) {
        Cover(*chip, 0, shellPow);
    }
    return chip;
}

// --- in another's place

Chip* FieldAssistant::AddPowerup(int x, int y, int radius, int lockPow, int shellPow) {
    Slot* slot = GetSlot(x, y);
    if (!slot) {
        return nullptr;
    }
    if (Chip* chip = slot->GetChip()) {
        chip->HideChip();
    }
    return GetNewBombByRadius(x, y, slot->Object().Position(), radius, lockPow, shellPow);
}

// No power-up gives way to another, and no piece that a goal still needs.
static bool MayBecomePowerup(Slot& slot) {
    Chip* chip = slot.GetChip();
    LevelLogic* logic = SessionAssistant::Logic();
    return chip && chip->powerup == Chip::PowerupType::None &&
           (!logic || logic->CanReplaceItem(chip->id));
}

Chip* FieldAssistant::ReplaceRandomChipToPowerup(int radius, Pieces pieces) {
    Slot* slot = GetRandomSlotToReplaceChip(pieces, MayBecomePowerup);
    return slot ? AddPowerup(slot->x, slot->y, radius) : nullptr;
}

Chip* FieldAssistant::ReplaceRandomChipToSwapRocket() {
    Slot* slot = GetRandomSlotToReplaceChip(Pieces::PlainOnly, MayBecomePowerup);
    if (!slot) {
        return nullptr;
    }
    slot->GetChip()->HideChip();
    return GetNewSwapRocket(slot->x, slot->y, slot->Object().Position());
}

Chip* FieldAssistant::ReplaceRandomChipToRainbow() {
    Slot* slot = GetRandomSlotToReplaceChip(Pieces::PlainOnly, MayBecomePowerup);
    if (!slot) {
        return nullptr;
    }
    slot->GetChip()->HideChip();
    return GetNewRainbow(slot->x, slot->y, slot->Object().Position());
}

}  // namespace match3
