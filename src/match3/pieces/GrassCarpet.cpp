/*
 * Wears down a roll of turf hit by hit and then lays jelly around it. Matches nearby and
 * explosions both end in Attack(), which lowers hp and, at zero, leaves Spawn() to AfterMove.
 * Spawn() takes its cells from FindCells() in order of distance, lets jelly grow on them in two
 * waves and removes the chip last.
 */
#include "match3/pieces/GrassCarpet.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/Flowerbed.h"
#include "match3/covers/Jelly.h"
#include "match3/covers/PathAbility.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(GrassCarpet, sprites)

static const KnownPiece carpet({.name = "GrassCarpet", .inCells = {ChipType::GrassCarpet}});
static const PieceLetter carpetLetter("Gr", "GrassCarpet", "roll of turf", [](CellData& cell) {
    cell.id = static_cast<int>(ChipType::GrassCarpet);
});

void GrassCarpet::Initialize(const CellData* cell) {
    constexpr int MostHits = 3;
    // A cell with 0 hits still gives a roll with 1, and one with 5 gives 3.
    hp = std::clamp(cell ? cell->hp : 1, 1, MostHits);
    BoardArt::ShowLevel(*this, sprites, hp);
}

bool GrassCarpet::OnMatchNear(int) {
    Attack();
    return true;
}

bool GrassCarpet::DoExplode(Interact::ExplosionInfo explosion) {
    // Explosions pass through oncePerMove first, while matches nearby count each time.
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

void GrassCarpet::Attack() {
    const LevelLogic* level = SessionAssistant::Logic();
    // Hits after the last one stop here, so Spawn() is ordered once. With hp at 2 the first hit
    // shows the picture for 1 and the second orders the unrolling.
    if (hp <= 0 || !level || level->IsFinished()) {
        return;
    }
    --hp;
    Show::Sound(Constants::GRASS_CRUSH_SOUND);
    Show::Effect("TurfCrush", Object().WorldPosition());
    if (hp > 0) {
        BoardArt::ShowLevel(*this, sprites, hp);
    } else {
        AfterMove::Once(*this, &GrassCarpet::Spawn);
    }
}

// --- it unrolls

namespace {

bool IsOneOf(const Chip& chip, std::initializer_list<ChipType> kinds) {
    return std::ranges::count(kinds, static_cast<ChipType>(chip.id)) > 0;
}

bool IsSuitable(const Slot& slot) {
    const Chip* chip = slot.GetChip();
    const bool isTaken =
        chip && IsOneOf(*chip, {ChipType::ChipShooter, ChipType::WhaleKiller, ChipType::FireworkBox,
                                ChipType::SoapBubblesBottle, ChipType::GrassCarpet});
    return !isTaken && !slot.water && !slot.Get(Layer::Jelly) && !slot.Get(Layer::Transporter) &&
           !slot.Get(Layer::SteelPlate) && !dynamic_cast<Flowerbed*>(slot.Get(Layer::Block)) &&
           !slot.GetAbility<PantherPathAbility>() && !slot.GetAbility<KangarooPathAbility>();
}

int SquaredDistance(Cell way) {
    return way.x * way.x + way.y * way.y;
}

}  // namespace

std::vector<engine::Ref<Slot>> GrassCarpet::FindCells() const {
    std::vector<Cell> ways = Constants::GetExplosionMap(1);
    // Spawn() relies on this order for its waves. Cells at the same distance keep the order of the
    // map.
    std::ranges::stable_sort(ways, {}, SquaredDistance);
    // Its own cell goes in untested, because IsSuitable() turns down a cell that holds a
    // GrassCarpet.
    std::vector<engine::Ref<Slot>> cells{GetSlot()};
    for (Cell way : ways) {
        Slot* slot = FieldAssistant::Main().GetSlot(GetSlot()->GetCell() + way);
        if (slot && IsSuitable(*slot)) {
            cells.emplace_back(slot);
        }
    }
    return cells;
}

static void Grow(Slot& slot) {
    constexpr float SecondsToGrow = 1;
    // Jelly that is already there stays as it is, and where none could be laid there is nothing to
    // animate.
    if (Jelly* jelly = slot.Get(Layer::Jelly) ? nullptr : Jelly::Lay(slot, 1)) {
        engine::Tween::Scale(jelly->Object(), 1, SecondsToGrow)
            .From(0.f)
            .SetEase(engine::Ease::OutBack);
    }
}

// First over its neighbours, a moment later further out.
engine::Routine GrassCarpet::Spawn() {
    constexpr double SecondsBetweenWaves = 0.02;
    constexpr int SquaredRadiusOfFirst = 2;
    BoardArt::SetVisible(*this, false);
    const Cell centre = GetSlot()->GetCell();
    bool isFirstWave = true;
    for (const engine::Ref<Slot>& slot : FindCells()) {
        const Cell way{slot->x - centre.x, slot->y - centre.y};
        // The diagonal neighbour (1, 1) has 2 and still belongs to the first wave, (2, 0) has 4
        // and waits. As the cells are sorted, one pause is enough.
        if (isFirstWave && SquaredDistance(way) > SquaredRadiusOfFirst) {
            isFirstWave = false;
            co_await engine::Seconds(SecondsBetweenWaves);
        }
        Grow(*slot);
    }
    // The chip is hidden from view at the start but keeps its cell until the jelly is laid.
    HideChip();
}

}  // namespace match3
