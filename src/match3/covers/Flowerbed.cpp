/*
 * Places fruit boxes and wells from the level's cell data, counts the hits they take, and turns
 * pieces of the board into their fruit when the count runs out. `level` starts at `marks` and each
 * accepted hit in TryCrush takes one off; at zero the bed shuts itself with `_animating` and
 * leaves Spawn to run after the move. Spawn throws the fruit, then Unfill raises `level` back to
 * `marks` before hits count again. Ropes and ripening fruits share this one count, which ShowMarks
 * reads in opposite directions.
 */
#include "match3/covers/Flowerbed.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "match3/powerups/BoostManager.h"

namespace match3 {

NAMES(Flowerbed::TypeFlowerBed, DisActiveRopes, ActiveRopes)
FIELDS(Flowerbed, typeFlowerbed, marks, places, fruits)
FIELDS(SmallWell)
FIELDS(Well)

static void WriteBox(CellData& cell, int colour) {
    cell.fruit = colour;
    cell.isFruitBox = true;
}
static void WriteWell(CellData& cell, int colour) {
    cell.fruit = colour;
    cell.isChipsFountainWell = true;
}
static void WriteBed(CellData& cell, int colour) {
    WriteBox(cell, colour);
    WriteWell(cell, colour);
}
// They are no pieces: a board tells of their cells as empty.
static int NoColour(const Chip&) {
    return -1;
}
static const PieceLetter flowerbedLetters[]{
    {"Box", "Flowerbed", "box of fruit", WriteBox, NoColour},
    {"Bed", "SmallWell", "bed of fruit", WriteBed, NoColour},
    {"Well", "Well", "well that gives fruit", WriteWell, NoColour},
};

static void PlaceFlowerbed(Slot& slot, const CellData& cell) {
    if (!cell.isFruitBox && !cell.isChipsFountainWell) {
        return;
    }
    // WriteBed sets both flags, so the pair stands for a SmallWell, and either flag alone for a
    // plain well or box.
    const std::string_view name = !cell.isFruitBox           ? Constants::WELL
                                  : cell.isChipsFountainWell ? "SmallWell"
                                                             : Constants::FLOWERBED;
    if (auto* bed = LayOn<Flowerbed>(slot, name)) {
        // Initialize checks `id` only against the upper end of `fruits`, so a negative colour has
        // to become 0 before it runs.
        bed->id = std::max(cell.fruit, 0);
        bed->Initialize();
    }
}
static const CreationStep generateFlowerbeds(Creation::GenerateFlowerbeds, PlaceFlowerbed);

void Flowerbed::Initialize() {
    slot->gravity = false;
    closed = HeldLocks(*slot, Locked);
    level = marks;
    for (int place = 0; place < places; ++place) {
        BoardArt::Show(*this, id < static_cast<int>(fruits.size()) ? fruits[id] : "",
                       engine::Format("art/fruit{0}", place));
    }
    ShowMarks();
}

// One mark for each rope that is left, or one fruit that ripens with each hit.
void Flowerbed::ShowMarks() {
    // With three marks, a fresh bed shows 3 ropes or 1 fruit, and after one hit 2 of either. At
    // level 0 the fruit formula gives 4, which the loop limits to all three.
    const int shown = HasRopes() ? level : marks - level + 1;
    for (int mark = 0; mark < marks; ++mark) {
        BoardArt::SetVisible(*this, mark < shown, engine::Format("art/{0}{1}", Mark(), mark));
    }
}

void Flowerbed::TryCrush() {
    const LevelLogic* logic = SessionAssistant::Logic();
    // While it opens and refills, `level` is at zero or climbing; a hit then would spoil the count
    // and could queue a second Spawn.
    if (_animating || !logic || logic->IsFinished()) {
        return;
    }
    if (HasRopes()) {
        Show::Effect(Constants::FLOWERBED_CRUSH_EFFECT, Object().WorldPosition());
        Show::Sound(Constants::ROPE_CRUSH_SOUND);
        Show::Clip(*this, Constants::CHIP_TAP_SQUASH_ANIM);
    } else {
        Show::Effect(Constants::WELL_CRUSH_EFFECT, Object().WorldPosition());
    }
    --level;
    ShowMarks();
    if (level < 1) {
        // Set here and not in Spawn, because more hits can come before the move is over.
        _animating = true;
        AfterMove::Once(*this, &Flowerbed::Spawn);
    }
}

// --- it opens

engine::Routine Flowerbed::Spawn() {
    Show::Sound(HasRopes() ? Constants::FRUIT_BOX_OPEN : Constants::SMALL_WELL_ACTIVE);
    const BoostManager::BirthPlaces from(Constants::FLOWERBED_CHIP_CHANGE_COUNT, &Object());
    co_await BoostManager::ThrowPieces(from, id,
                                       [this](const Chip& chip) { return MayTurn(chip); });
    co_await Unfill();
    _animating = false;
}

engine::Routine Flowerbed::Unfill() {
    const float secondsForMark = HasRopes() ? Constants::FLOWERBED_FRUIT_UNFILL_TIME
                                            : Constants::FLOWERBED_WATER_UNFILL_TIME;
    // With three marks the ropes shown go 1, 2, 3 and the fruits 3, 2, 1, so a ripening bed ends
    // with one fruit, as it began.
    while (level < marks) {
        ++level;
        ShowMarks();
        co_await engine::Seconds(secondsForMark);
    }
}

bool Flowerbed::MayTurn(const Chip& chip) const {
    return chip.powerup == Chip::PowerupType::None && chip.bonus == Chip::BonusType::None &&
           !chip.GetSlot()->Get(Layer::Portal) &&
           SessionAssistant::Logic()->CanReplaceItem(chip.id) &&
           BoostManager::NonCollectionItem(chip);
}

bool Well::HaveColour(int id) {
    return std::ranges::any_of(FieldAssistant::Main().GetCachedItems<Well>(),
                               [id](const Well* well) { return well->id == id; });
}

bool Well::MayTurn(const Chip& chip) const {
    // Replaces the base rule instead of adding to it, so bonus pieces and pieces in portals may
    // turn here.
    return chip.powerup == Chip::PowerupType::None && !HaveColour(chip.id);
}

}  // namespace match3
