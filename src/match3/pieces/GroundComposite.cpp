/*
 * Places earth pieces on the board, wears them down hit by hit and lets out what is buried in
 * them. A level cell, written with numbers or in the old words, decides how many layers there are
 * and whether a bomb or coins go inside. Matches nearby and explosions both end in Attack, which
 * takes a layer while there is one above the bare ground, then turns to the coins or to Destroy. A
 * buried piece lives in the BlockContainer of the same object, coins in a reference of their own.
 * Borders are drawn anew whenever a ground arrives or goes, since neighbouring grounds join.
 */
#include "match3/pieces/GroundComposite.h"

#include <algorithm>

#include "match3/board/BoardArt.h"
#include "match3/board/BorderTables.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/Area.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/BlockContainer.h"
#include "match3/pieces/CoinContent.h"
#include "match3/powerups/Bomb.h"

namespace match3 {

FIELDS(GroundComposite, layers)

static const GroundComposite* GroundIn(const Slot& slot) {
    return dynamic_cast<const GroundComposite*>(slot.GetChip());
}

static const LayerSign ground('#', "ground around the piece, in layers", &CellData::mud,
                              [](const Slot& slot) {
                                  return GroundIn(slot) ? GroundIn(slot)->Layers() : 0;
                              });
static const LayerSign coins(
    '$', "coins in the ground",
    [](CellData& cell, int count) {
        // Coins need earth around them, so the cell gets at least one layer; a cell that already
        // has three keeps its three.
        cell.coins = count;
        cell.mud = std::max(cell.mud, 1);
    },
    [](const CellData& cell) { return cell.coins; },
    [](const Slot& slot) {
        const GroundComposite* earth = GroundIn(slot);
        return earth && earth->Coins() ? earth->Coins()->Coins() : 0;
    });

// --- from a level. Old ones say it all in a word.

static bool Says(const CellData& cell, std::string_view word) {
    return cell.oldMud.find(word) != std::string::npos;
}

static void PlaceGround(Slot& slot, const CellData& cell) {
    if ((cell.mud > 0 || !cell.oldMud.empty()) && cell.oldRock.empty()) {
        FieldAssistant::Main().GetNew(Constants::GROUND_COMPOSITE, slot, &cell);
    }
}
static const CreationStep generateGround(Creation::GenerateGround, PlaceGround);

static int GetGroundLockPower(const CellData& cell) {
    if (Says(cell, "STONES")) {
        // STONES is also found inside DOUBLE_STONES, so the longer word has to be asked for within
        // this branch.
        return Says(cell, "DOUBLE_STONES") ? 2 : 1;
    }
    // The layer that holds the content isn't counted: mud 3 gives power 2, mud 1 gives power 0. An
    // old word without stones gives 1.
    return cell.mud > 0 ? cell.mud - 1 : 1;
}

void GroundComposite::Initialize(const CellData* cell) {
    // Power can't exceed the pictures there are: with three pictures, mud 5 gives 4 and is cut to
    // 2. There must be at least one picture, or the upper bound falls below zero.
    const int most = static_cast<int>(layers.size()) - 1;
    _power = std::clamp(cell ? GetGroundLockPower(*cell) : 0, 0, most);
    BoardArt::ShowLevel(*this, layers, Layers());
    if (cell) {
        Bury(*cell);
    }
}

void GroundComposite::Bury(const CellData& cell) {
    const bool hasBomb = cell.oldMud == "GROUND_WITH_BOMB" ||
                         cell.oldMud == "GROUND_WITH_FIRECRACKER" ||
                         (cell.mud > 0 && cell.bombPower > 0);
    // The double word comes first because it contains the single one. Where a bomb is buried too,
    // the coins are left out.
    const int coins = Says(cell, "DOUBLE_DIAMONDS") ? 2 : Says(cell, "DIAMONDS") ? 1 : cell.coins;
    if (hasBomb) {
        Insert(FieldAssistant::Main().GetNewBombByRadius(Object().Position(), cell.bombPower - 1));
    } else if (coins > 0) {
        _coins = ContentAssistant::GetItem<CoinContent>(Constants::COIN_CONTENT, {}, &Object());
        if (_coins) {
            _coins->Initialize(coins);
        }
    }
}

// --- what is buried

Chip* GroundComposite::Content() const {
    return Object().Need<BlockContainer>().Content();
}

void GroundComposite::Insert(Chip* chip) {
    Object().Need<BlockContainer>().Insert(chip);
}

Chip* GroundComposite::Extract() {
    return Object().Need<BlockContainer>().Extract();
}

// --- hits

bool GroundComposite::Attack() {
    if (!SessionAssistant::IsPlaying() || IsDestroing()) {
        return false;
    }
    Show::Sound(Constants::BREAK_EARTH);
    Show::Effect(_power == 0 ? Constants::GROUND_CRUSH_FULL_EFFECT : Constants::GROUND_CRUSH_EFFECT,
                 Object().WorldPosition());
    // With power 2 the first two hits leave 1 and 0 and end here; the third makes it -1 and
    // reaches the content. Later hits on coins push it lower still, but Layers stays at 1.
    --_power;
    BoardArt::ShowLevel(*this, layers, Layers());
    if (_power >= 0) {
        return true;
    }
    if (_coins) {
        _coins->Attack();
    }
    // Coins keep the ground standing until their own count is used up, so one piece can take
    // several more hits.
    if (!_coins || _coins->Coins() < 1) {
        Destroy();
    }
    return true;
}

void GroundComposite::Destroy() {
    // The slot is fetched before the piece is hidden, because the buried piece, the event and the
    // borders all need it afterwards.
    Slot* slot = GetSlot();
    Chip* inside = Extract();
    HideChip();
    if (!slot) {
        return;
    }
    if (inside) {
        slot->SetChip(inside);
        inside->SettleAtOnce();
    } else if (!_coins) {
        EventManager::Notify(&IJellyEventHandler::OnChipDestroy, slot);
    }
    // Comes last, so that the neighbours are drawn against what the cell holds now and no longer
    // against this ground.
    UpdateBorders(*slot);
}

bool GroundComposite::DoExplode(Interact::ExplosionInfo explosion) {
    return oncePerMove.Lets(explosion) && Attack();
}

// --- looks: neighbours melt together

void GroundComposite::DoFocused() {
    Chip::DoFocused();
    if (const Slot* slot = GetSlot()) {
        UpdateBorders(*slot);
    }
}

// Works from a slot and not from a piece, as Destroy calls it when the ground has already gone.
// Slots that are missing or hold something else are passed over.
void GroundComposite::UpdateBorders(const Slot& middle) {
    auto isGround = [](const Slot& slot) { return GroundIn(slot) != nullptr; };
    auto update = [&](const Slot* slot) {
        if (slot && isGround(*slot)) {
            Area::DrawBorders(*slot->GetChip(), *slot, isGround);
        }
    };
    update(&middle);
    for (const BorderTables::Neighbour& neighbour : BorderTables::DirMap) {
        update(FieldAssistant::Main().GetSlot(middle.GetCell() + neighbour.way));
    }
}

}  // namespace match3
