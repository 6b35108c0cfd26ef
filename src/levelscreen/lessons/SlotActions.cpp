#include <algorithm>

#include "levelscreen/hud/HUDController.h"
#include "levelscreen/lessons/FUEAction.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/moves/SwapExtension.h"
#include "match3/pieces/Chip.h"

// Moves on cells that a tutorial names: its level has the same pieces there each time.

namespace levelscreen {

using engine::Vec2;
using match3::Chip;
using match3::Slot;

static Slot* FindSlot(Vec2 place) {
    return match3::FieldAssistant::Main().GetSlot(static_cast<int>(place.x),
                                                  static_cast<int>(place.y));
}

static std::vector<Slot*> FindSlots(const std::vector<Vec2>& places) {
    std::vector<Slot*> slots;
    for (Vec2 place : places) {
        if (Slot* slot = FindSlot(place)) {
            slots.push_back(slot);
        }
    }
    return slots;
}

// The cells are counted in columns from the left and rows from the bottom, both from 0.
class FUEBaseSlotAction : public FUEAction {
    REFLECTED(FUEAction)
    using FUEAction::FUEAction;

    Vec2 centerSlot;
    Vec2 nearSlot;
    std::vector<Vec2> availSlots;  // can be touched; unless told, those two
    std::vector<Vec2> litSlots;    // stay in the light, too

    Chance Look(FUEStep& step) override {
        if (!IsCalm()) {
            return Chance::Waits;
        }
        step.centerSlot = FindSlot(centerSlot);
        step.nearSlot = FindSlot(nearSlot);
        return IsLost(step) ? Chance::Lost : Chance::Ready;
    }

protected:
    std::vector<Slot*> AvailSlots() const {
        return FindSlots(availSlots.empty() ? std::vector{centerSlot, nearSlot} : availSlots);
    }

    void Show(FUEStep& step, ui::PlaceOnScreen handTo) const {
        std::vector<Slot*> lit = AvailSlots();
        std::ranges::copy(FindSlots(litSlots), std::back_inserter(lit));
        step.ShowMask(data, PlaceOf(lit));
        step.ShowPopup(data);
        step.ShowAdditionalItems(data, PlaceOf(*step.centerSlot), std::move(handTo));
        const std::vector<Slot*> touched = AvailSlots();
        step.AllowTouches({touched.begin(), touched.end()});
        step.AllowSwapsAmong({touched.begin(), touched.end()});
    }
};

// Whether the board would take it. A power-up goes off with whatever it is swapped.
static bool IsMove(const Slot* from, const Slot* to) {
    if (!from || !to || !from->GetChip() || !to->GetChip() ||
        !match3::SwapUnlocked(*from->GetChip()) || !match3::SwapUnlocked(*to->GetChip())) {
        return false;
    }
    if (from->GetChip()->powerup != Chip::PowerupType::None ||
        to->GetChip()->powerup != Chip::PowerupType::None) {
        return true;
    }
    return std::ranges::any_of(
        match3::SessionAssistant::FindMoves(), [&](const match3::Move& move) {
            const match3::Cell one{move.fromX, move.fromY}, other{move.toX, move.toY};
            return (one == from->GetCell() && other == to->GetCell()) ||
                   (one == to->GetCell() && other == from->GetCell());
        });
}

// A swap.
class FUEMatchSlotsAction : public FUEBaseSlotAction {
    REFLECTED(FUEBaseSlotAction)

    FUEMatchSlotsAction() : FUEBaseSlotAction(AMove()) {}

    void PlayAction(FUEStep& step) override {
        step.HoldBombs();
        Show(step, PlaceOf(*step.nearSlot));
    }
    bool IsLost(const FUEStep& step) const override {
        return IsCalm() && !IsMove(step.centerSlot, step.nearSlot);
    }
};

// One that brings moves. The HUD keeps them back, so that the next step can count them.
class FUEMatchAddMoveAction : public FUEMatchSlotsAction {
    REFLECTED(FUEMatchSlotsAction)

    int deltaMovesCount = 0;

    void SetSceneDefault(FUEStep&) override {
        HUDController::SetMovesCount(match3::SessionAssistant::MovesCount() - deltaMovesCount);
    }
};

// A bomb goes off.
class FUETapBombAction : public FUEBaseSlotAction {
    REFLECTED(FUEBaseSlotAction)

    FUETapBombAction() : FUEBaseSlotAction(AMove()) {}

    void PlayAction(FUEStep& step) override { Show(step, nullptr); }
    bool IsLost(const FUEStep& step) const override {
        const Chip* chip = step.centerSlot ? step.centerSlot->GetChip() : nullptr;
        return IsCalm() && (!chip || chip->powerup != Chip::PowerupType::Bomb);
    }
};

// The booster that the last step has chosen is used there.
class FUEUseRakeAction : public FUEBaseSlotAction {
    REFLECTED(FUEBaseSlotAction)

    FUEUseRakeAction() : FUEBaseSlotAction(std::make_unique<FUEWaitUntilBoosterWasteStepData>()) {}

    void PlayAction(FUEStep& step) override {
        Show(step, nearSlot == centerSlot ? nullptr : PlaceOf(*step.nearSlot));
    }
    bool IsLost(const FUEStep& step) const override {
        return !step.centerSlot || !step.nearSlot ||
               (IsCalm() && !HUDController::IsBoosterInHand());
    }
};

FIELDS(FUEBaseSlotAction, centerSlot, nearSlot, availSlots, litSlots)
FIELDS(FUEMatchSlotsAction)
FIELDS(FUEMatchAddMoveAction, deltaMovesCount)
FIELDS(FUETapBombAction)
FIELDS(FUEUseRakeAction)

}  // namespace levelscreen
