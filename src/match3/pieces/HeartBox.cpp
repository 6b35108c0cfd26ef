/*
 * Takes hits on a boxed heart one at a time and collects the heart at the last. Attack lowers the
 * health at once and starts one of two routines: ShowHit, which shows the damage and then allows
 * the next hit, or CollectHeart, which ends the piece.
 */
#include "match3/pieces/HeartBox.h"

#include <algorithm>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(HeartBox, stageList)

static const KnownPiece heart({.name = "HeartBox", .inCells = {ChipType::HeartBox}});
static const PieceLetter heartBoxLetter("He", "HeartBox", "heart, from two levels on in stone",
                                        [](CellData& cell) {
                                            cell.id = static_cast<int>(ChipType::HeartBox);
                                        });

constexpr double SecondsOfHit = 0.1;

void HeartBox::Initialize(const CellData* cell) {
    // Without a cell the box starts at its full 3; a cell's value is forced into 0 to 3.
    _healthPoint = std::clamp(cell ? cell->hp : MaxHP, MinHP, MaxHP);
    BoardArt::ShowLevel(*this, stageList, _healthPoint);
}

void HeartBox::Attack() {
    if (_attackBlocked || _healthPoint < 1) {
        return;
    }
    // Set before the routine starts, so a second hit within the next 0.1 seconds is lost. Only
    // ShowHit clears it; after the last hit it stays set.
    _attackBlocked = true;
    --_healthPoint;
    _healthPoint > 0 ? ShowHit().Start() : CollectHeart().Start();
}

engine::Routine HeartBox::ShowHit() {
    Show::Sound(Constants::BLOCK_CRUSH_SOUND);
    Show::Effect(Constants::HEARTBOX_CRUSH_EFFECT, Object().WorldPosition());
    BoardArt::ShowLevel(*this, stageList, _healthPoint);
    co_await engine::Seconds(SecondsOfHit);
    _attackBlocked = false;
}

engine::Routine HeartBox::CollectHeart() {
    BusyHold busy = SessionAssistant::processing.Take("heart");
    co_await engine::Seconds(SecondsOfHit);
    // When nothing collects the heart it breaks on the spot, and the routine waits for that clip
    // before it hides the piece.
    if (!SessionAssistant::Collect(id, *this, Constants::HEART_BOX_COLLECT_EFFECT)) {
        Show::Sound(Constants::CHIP_CRUSH_SOUND);
        co_await engine::Seconds(Show::Clip(*this, "Destroy"));
    }
    Slot* slot = GetSlot();
    HideChip();
    EventManager::Notify(&IJellyEventHandler::OnChipDestroy, slot);
}

bool HeartBox::DoMatchNear(int) {
    // At health 2 or 3 a match is ignored, at 1 it frees the heart. The answer is true either way.
    if (!StoneBlocked()) {
        Attack();
    }
    return true;
}

bool HeartBox::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

}  // namespace match3
