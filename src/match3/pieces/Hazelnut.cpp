/*
 * Runs a nut that loses one stage with each explosion it accepts and is collected at the last one.
 * Initialize sets the stage from the level cell or, for a new nut, from the field's settings;
 * DoExplode lets an explosion through to Attack, and ShowStage matches the picture to what is
 * left.
 */
#include "match3/pieces/Hazelnut.h"

#include <algorithm>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(Hazelnut, stageSpriteList)

static const KnownPiece hazelnut({.name = "HazelnutChip",
                                  .inCells = {ChipType::Hazelnut},
                                  .drawn = {ChipType::Hazelnut},
                                  .wanted = {ChipType::Hazelnut},
                                  .takes = TakesCovers::IceAndRope,
                                  .born = Born::InCell});
static const PieceLetter hazelnutLetter("Ha", "HazelnutChip", "hazelnut, which explosions crack",
                                        [](CellData& cell) {
                                            cell.id = static_cast<int>(ChipType::Hazelnut);
                                        });

void Hazelnut::Initialize(const CellData* cell) {
    constexpr int HardestNew = 3;
    const int level = FieldAssistant::Main().fieldData.hazelnutSettings.startLevel;
    // A nut from a cell keeps its hits without an upper limit, while a drawn one stays between 1
    // and 3: a start level of 5 gives 3.
    _stage = cell ? std::max(cell->hp, 1) : std::clamp(level, 1, HardestNew);
    ShowStage();
}

void Hazelnut::ShowStage() {
    // More stages than pictures is allowed; the nut then keeps the last picture until the count
    // comes down to it.
    BoardArt::ShowLevel(*this, stageSpriteList,
                        std::min(_stage, static_cast<int>(stageSpriteList.size())));
}

bool Hazelnut::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

void Hazelnut::Attack() {
    constexpr int FirstCrack = 3;
    // A spent nut ignores further hits, so it can't be collected twice.
    if (_stage < 1) {
        return;
    }
    Show::Sound(_stage == FirstCrack ? Constants::HAZELNUT_BREAK_1 : Constants::HAZELNUT_BREAK_2);
    Show::Effect("HazelnutCrush", Object().WorldPosition());
    // From stage 2, one hit leaves 1 and a new picture, and the next leaves 0 and goes on to the
    // collecting below.
    --_stage;
    if (_stage > 0) {
        ShowStage();
        return;
    }
    SessionAssistant::Collect(id, *this, Constants::HAZELNUT_CHIP_COLLECT_EFFECT);
    Object().Destroy();
}

void Hazelnut::WhenDestroyed() {
    // The mark is set before the event goes out, so listeners already see a nut that is being
    // destroyed.
    SetDestroing();
    EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, GetSlot());
    Chip::WhenDestroyed();
}

}  // namespace match3
