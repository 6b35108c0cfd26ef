/*
 * Turns matched pieces into a bomb. CollapseChipsToBomb notes the cells of the whole match and
 * starts a routine, in which the pieces fly to one cell, the bomb is made halfway through the
 * flight, and at its end the cells take their match before the bomb is put down. Gravity,
 * processing and collapsing stay held until the routine ends.
 */
#include <algorithm>

#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Bomb.h"

// Pieces that become a power-up.

namespace match3 {

using engine::Ref;

constexpr float SecondsToCollapse = 0.25f;

void AnimationAssistant::CollapseChipsToBomb(int radius, Cell powerup,
                                             const std::vector<Chip*>& chips,
                                             const std::vector<Chip*>& all) {
    // The cells of the whole match are kept, also of pieces that aren't in chips and so don't fly:
    // they too take the match at the end. No piece in all may be null.
    std::vector<Ref<Slot>> slots;
    for (Chip* chip : all) {
        slots.emplace_back(chip->GetSlot());
    }
    radius = std::min(radius, Constants::BOMB_MAX_RADIUS);  // however many have matched
    CollapseChipsToBombRoutine(radius, powerup, {chips.begin(), chips.end()}, slots).Start();
}

engine::Routine AnimationAssistant::CollapseChipsToBombRoutine(int radius, Cell powerup,
                                                               std::vector<Ref<Chip>> chips,
                                                               std::vector<Ref<Slot>> slots) {
    constexpr const char* Who = "collapse to a bomb";
    BusyHold gravity = SessionAssistant::gravity.Take(Who);
    BusyHold processing = SessionAssistant::processing.Take(Who);
    BusyHold collapsing = SessionAssistant::collapsing.Take(Who);
    Ref<Slot> slot = FieldAssistant::Main().GetSlot(powerup);
    HeldLocks locked(*slot, Locked);
    std::vector<HeldLocks> flying;

    Show::Sound(Constants::MatchBombSounds[radius]);
    for (Ref<Chip>& chip : chips) {
        EventManager::Notify(&ICollapseEventHandler::OnCollapseNear, chip->GetSlot());
        flying.emplace_back(*chip, CollapseToPowerup);
        chip->explosionStressEnable = false;
        Show::FlyInto(*chip, slot->Object().WorldPosition(), SecondsToCollapse);
    }
    Show::Effect(Constants::COLLAPSE_BOMB_EFFECT, slot->Object().WorldPosition());
    co_await engine::Seconds(SecondsToCollapse / 2);
    if (!slot) {
        co_return;  // another board has taken its place
    }
    Ref<Bomb> bomb = FieldAssistant::Main().GetNewBombByRadius(slot->Object().Position(), radius);
    // Without a bomb the match still runs to its end, but nothing is put into the cell.
    if (bomb) {
        bomb->CreateWithoutSound();
    }
    co_await engine::Seconds(SecondsToCollapse / 2);
    // The cell of the bomb can be among these, so the match has to come before SetChip, or it
    // would hit the new bomb.
    for (Ref<Slot>& matched : slots) {
        if (matched) {
            matched->ProcessMatch({.notify = true});
        }
    }
    for (Ref<Chip>& chip : chips) {
        if (chip && chip->IsDestroing()) {
            chip->Set(CollapseToPowerup);  // it fades where it has flown to, and doesn't fall
        }
    }
    // The board or the bomb may have gone during the second wait, so both are tested again.
    if (slot && bomb) {
        Chip* survivor = slot->GetChip();
        if (survivor && !survivor->IsDestroing()) {
            survivor->HideChip();  // a cover has taken the match for it
        }
        slot->SetChip(bomb);
    }
}

}  // namespace match3
