/*
 * Takes a cell and its piece out of play while a block lies on them, and gives them back when it
 * breaks. Initialize covers the cell through CoveredCell; matches and explosions then arrive at
 * TryCrush, which lowers the level at most once per event. The last level frees the cell, reports
 * the block as collected and destroys it.
 */
#include "match3/covers/Block.h"

#include "engine/draw/SpriteRenderer.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(Block, level, color, colors, sprites)

CoveredCell::CoveredCell(Slot& slot) : slot(&slot), gravity(slot.gravity) {
    // The constructor has noted the old gravity already; a cell that had none stays without it
    // after the release.
    slot.gravity = false;
    if (Chip* piece = slot.GetChip()) {
        chip = HeldLocks(*piece, LockSwap | LockMatch | LockGravity | LockReplace);
    }
}

CoveredCell& CoveredCell::operator=(CoveredCell&& other) noexcept {
    if (this != &other) {
        Release();
        // The source must end up empty, or its destructor would give the gravity back while the
        // cell is still covered. This happens at once in Block::Initialize, which assigns from a
        // temporary.
        slot = std::exchange(other.slot, nullptr);
        gravity = other.gravity;
        chip = std::move(other.chip);
    }
    return *this;
}

// Also run by the destructor. Emptying slot makes a second call harmless, so a later change of the
// cell's gravity isn't overwritten.
void CoveredCell::Release() {
    if (slot) {
        slot->gravity = gravity;
    }
    slot = nullptr;
    chip.Release();
}

// To be called once for a block: a second cover of the same cell would note the gravity that the
// first had switched off.
void Block::Initialize() {
    eventCountBorn = SessionAssistant::EventCount();
    covered = CoveredCell(*slot);
    if (Chip* chip = GetChip()) {
        BoardArt::SetVisible(*chip, false);
    }
    engine::SceneObject* art = Object().Child("art");
    if (art && color >= 0 && color < static_cast<int>(colors.size())) {
        art->Need<engine::SpriteRenderer>().colour = colors[color];
    }
    ShowLevel();
}

void Block::ShowLevel() {
    // Levels above the number of pictures share the last one: level 5 with 3 pictures shows the
    // third.
    BoardArt::ShowLevel(*this, sprites, std::min(level, static_cast<int>(sprites.size())));
}

void Block::FreeCell() {
    covered.Release();
    if (Chip* chip = GetChip()) {
        BoardArt::SetVisible(*chip, true);
    }
}

bool Block::ProcessMatchNear(int nearId) {
    if (color != -1 && nearId != color) {
        return false;
    }
    TryCrush();
    return true;
}

bool Block::ProcessExplodeIn(Interact::ExplosionInfo explosion) {
    // An explosion that is not let through does no damage, but the answer is still true.
    if (oncePerMove.Lets(explosion)) {
        TryCrush();
    }
    return true;
}

void Block::TryCrush() {
    // The count is also set when the block is laid, so the event that brings it can't damage it.
    // Several matches in one event take one level.
    if (eventCountBorn == SessionAssistant::EventCount()) {
        return;
    }
    eventCountBorn = SessionAssistant::EventCount();
    Show::Effect(Constants::BLOCK_CRUSH_EFFECT, Object().WorldPosition());
    Show::Sound(Constants::BLOCK_CRUSH_SOUND);
    --level;
    if (level > 0) {
        Show::Clip(*this, "attack");
        ShowLevel();
        return;
    }
    FreeCell();
    SessionAssistant::Collect(ChipType::Block, *this, Constants::BLOCK_COLLECT_EFFECT);
    Object().Destroy();
}

}  // namespace match3
