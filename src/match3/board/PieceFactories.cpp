#include <algorithm>
#include <stdexcept>

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "match3/board/Board.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/Slot.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/powerups/Bomb.h"

// New pieces, and those that take another's place.

namespace match3 {

Board::Where::Where(Slot& slot) : Where(slot, slot.Object().Position()) {}

Chip* Board::GetNew(std::string_view name, Where where, const CellData* cell) {
    Chip* chip = ContentAssistant::GetItem<Chip>(name, where.place, chipFolder);
    if (!chip) {
        return nullptr;
    }
    chip->Initialize(cell);
    if (where.slot) {
        where.slot->SetChip(chip);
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

void Board::Cover(Chip& chip, int lockPow, int shellPow) {
    Lay(Constants::ICE_ABILITY, shellPow, chip);
    Lay(Constants::LOCK_ABILITY, lockPow, chip);
}

int Board::ChangedId(int id) const {
    const ChangeItemInfo* change = engine::FindIn(ChangedItemsInfo, id, &ChangeItemInfo::fromId);
    return change ? change->toId : id;
}

Chip* Board::GetNewFruit(Where where, int id) {
    constexpr int Turquoise = 6, Cap = 7;
    int name = id == static_cast<int>(ChipType::Water) ? Turquoise
               : id == static_cast<int>(ChipType::Jam) ? Cap
                                                       : id;
    if (name < 0 || name >= static_cast<int>(Constants::SimpleChipNames.size())) {
        engine::Log::Error("There is no plain piece of the colour {0}", id);
        return nullptr;
    }
    return GetNew(Constants::SimpleChipNames[name], where);
}

Chip* Board::GetNewRandomChip(Where where, IChipset* chipset) {
    int id = (chipset ? *chipset : ChipSet::GetChipset()).GetRandomChipId();
    if ((id >= 0 && id < FruitCount) || id == static_cast<int>(ChipType::Water)) {
        return GetNewSimpleChip(where, id);
    }
    const PieceOrigin* piece = KnownPiece::Drawn(id);
    if (!piece) {
        return nullptr;
    }
    return GetNew(piece->name, piece->born == Born::InCell ? Where(*where.slot) : where);
}

Bomb* Board::GetNewBombByRadius(Where where, int radius) {
    if (radius < 0 || radius > Constants::BOMB_MAX_RADIUS) {
        engine::Log::Warning("Invalid bomb radius: {0}", radius);
        radius = std::clamp(radius, 0, Constants::BOMB_MAX_RADIUS);
    }
    return dynamic_cast<Bomb*>(GetNew(Constants::BombNames[radius], where));
}

Chip* Board::GetNewSwapRocket(Where where) {
    return GetNew(Constants::SWAPROCKET, where);
}

Chip* Board::GetNewRainbow(Where where) {
    return GetNew(Constants::BombNames[4], where);
}

// --- in another's place

Chip* Board::AddPowerup(Slot& slot, int radius) {
    if (Chip* chip = slot.GetChip()) {
        chip->HideChip();
    }
    return GetNewBombByRadius(slot, radius);
}

// No power-up gives way to another, and no piece that a goal still needs.
static bool MayBecomePowerup(Slot& slot) {
    Chip* chip = slot.GetChip();
    LevelLogic* logic = SessionAssistant::Logic();
    return chip && chip->powerup == Chip::PowerupType::None &&
           (!logic || logic->CanReplaceItem(chip->id));
}

Chip* Board::ReplaceRandomChipToPowerup(int radius, Pieces pieces) {
    Slot* slot = GetRandomSlotToReplaceChip(pieces, MayBecomePowerup);
    return slot ? AddPowerup(*slot, radius) : nullptr;
}

Chip* Board::ReplaceRandomChipToSwapRocket() {
    Slot* slot = GetRandomSlotToReplaceChip(Pieces::PlainOnly, MayBecomePowerup);
    if (!slot) {
        return nullptr;
    }
    slot->GetChip()->HideChip();
    return GetNewSwapRocket(*slot);
}

Chip* Board::ReplaceRandomChipToRainbow() {
    Slot* slot = GetRandomSlotToReplaceChip(Pieces::PlainOnly, MayBecomePowerup);
    if (!slot) {
        return nullptr;
    }
    slot->GetChip()->HideChip();
    return GetNewRainbow(*slot);
}

}  // namespace match3
