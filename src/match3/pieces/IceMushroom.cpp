/*
 * Lets a collectible mushroom freeze itself whenever a match or explosion reaches it, and sends it
 * off when it is collected. The flag _selfFreeze ties the two parts together: Freeze sets it,
 * DoFocused clears it, and in between EachBoardStep leaves out what collectible pieces do.
 */
#include "match3/pieces/IceMushroom.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/covers/IceAbility.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/mechanics/PieceSpawner.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(IceMushroom)

static const KnownPiece mushroom({.name = "IceMushroom",
                                  .inCells = {ChipType::IceMushroom},
                                  .drawn = {ChipType::IceMushroom},
                                  .wanted = {ChipType::IceMushroom},
                                  .mayCome = JuiceMiniLogic::CanIGenerate});
static const PieceLetter iceMushroomLetter("Im", "IceMushroom", "mushroom that hides in ice",
                                           [](CellData& cell) {
                                               cell.id = static_cast<int>(ChipType::IceMushroom);
                                           });

constexpr double SecondsBefore = 0.1;

// --- into its shell

bool IceMushroom::DoMatchNear(int) {
    Freeze();
    return true;
}

bool IceMushroom::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Freeze();
    }
    return true;
}

void IceMushroom::Freeze() {
    if (!_selfFreeze && !IsDestroing()) {
        // Set before the routine starts, so that further hits during the wait don't add a second
        // shell.
        _selfFreeze = true;
        FreezeSelf().Start();
    }
}

engine::Routine IceMushroom::FreezeSelf() {
    // Both holds last until the routine ends, which covers the wait and the moment when the ice is
    // added.
    BusyHold animate = SessionAssistant::animate.Take("ice mushroom");
    BusyHold matching = SessionAssistant::matching.Take("ice mushroom");
    Show::Clip(*this, "RainbowDefeat");
    co_await engine::Seconds(SecondsBefore);
    Show::Effect(Constants::FROST_BOOM_EFFECT, Object().WorldPosition());
    Show::Sound(Constants::ICE_CRUSH_SOUND);
    if (IceAbility* ice = IceAbility::Frost()) {
        AddAbility(*ice);
    }
}

// Out of it again.
void IceMushroom::DoFocused() {
    CollectibleChip::DoFocused();
    _selfFreeze = false;
}

// --- into the basket

bool IceMushroom::EachBoardStep() {
    // While the mushroom is frozen or freezing, the plain piece's step runs, without the
    // collectible one's.
    return _selfFreeze ? Chip::EachBoardStep() : CollectibleChip::EachBoardStep();
}

void IceMushroom::DoCollect() {
    Leave().Start();
}

engine::Routine IceMushroom::Leave() {
    // Matching is held until the mushroom is hidden, so the 0.1 seconds of waiting fall under the
    // hold too.
    BusyHold busy = SessionAssistant::matching.Take("ice mushroom");
    co_await engine::Seconds(SecondsBefore);
    // Collect is given this piece, so it has to run before HideChip.
    SessionAssistant::Collect(id, *this, Constants::ICE_MUSHROOM_COLLECT_EFFECT);
    Show::Sound(Constants::MUSHROOM_COLLECT_SOUND);
    HideChip();
}

}  // namespace match3
