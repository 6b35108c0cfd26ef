#include "match3/pieces/AcornChip.h"

#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(AcornChip, inShell)

static const KnownPiece acorn({.name = "AcornChip",
                               .inCells = {ChipType::Nut, ChipType::ColorBlock},
                               .drawn = {ChipType::Nut},
                               .wanted = {ChipType::Nut},
                               .takes = TakesCovers::IceAndRope});
static const KnownPiece acornInShell({.name = "IceAcorn",
                                      .inCells = {ChipType::IceChestnut},
                                      .drawn = {ChipType::IceChestnut},
                                      .wanted = {ChipType::IceChestnut}});
static const PieceLetter acornLetter("Ac", "AcornChip", "acorn", [](CellData& cell) {
    cell.id = static_cast<int>(ChipType::Nut);
});
static const PieceLetter acornInShellLetter("Ai", "IceAcorn", "acorn in a prickly shell of ice",
                                            [](CellData& cell) {
                                                cell.id = static_cast<int>(ChipType::IceChestnut);
                                            });

void AcornChip::Initialize(const CellData*) {
    auto* shell =
        inShell ? ContentAssistant::GetItem<IceChestnutAbility>(Constants::ICE_CHESTNUT_ABILITY)
                : nullptr;
    if (shell) {
        AddAbility(*shell);
    }
}

// Once the shell has burst it is an acorn like all others.
void AcornChip::DoFocused() {
    Chip::DoFocused();
    Object().SetName(std::string(Constants::ACORN));
}

void AcornChip::DestroyChip(Notify notify) {
    if (IsDestroing()) {
        return;
    }
    SetDestroing();
    if (notify == Notify::Yes) {
        EventManager::Notify(&IJellyEventHandler::OnChipDestroy, GetSlot());
    }
    if (!SessionAssistant::Collect(id, *this, Constants::ACORN_COLLECT_EFFECT)) {
        Break().Start();
        return;
    }
    Show::Sound(Constants::CONE_CRUSH);
    Show::Effect(Constants::ACORN_CRUSH_EFFECT, Object().WorldPosition());
    ParentRemove();
    Object().Destroy();
}

// No goal wants it.
engine::Routine AcornChip::Break() {
    BusyHold busy = SessionAssistant::matching.Take("acorn");
    Show::Sound(Constants::CONE_CRUSH);
    co_await engine::Seconds(Show::Clip(*this, "Destroy"));
    busy.Release();
    ParentRemove();
    Object().Destroy();
}

bool AcornChip::DoMatch(Interact::MatchInfo) {
    DestroyChip(Notify::Yes);
    return true;
}

bool AcornChip::DoMatchNear(int) {
    DestroyChip(Notify::Yes);
    return true;
}

bool AcornChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (!IsDestroing() && oncePerMove.Lets(explosion)) {
        DestroyChip(Notify::Yes);
    }
    return true;
}

}  // namespace match3
