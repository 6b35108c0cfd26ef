/*
 * Teaches power-ups whose cell isn't known beforehand, because they arose in play. Look searches
 * the board for the piece and stores its cell in the step; PlayAction and IsLost then work from
 * that stored cell, so Look must have answered Ready before PlayAction. The bomb is expected to be
 * there already and its absence is a loss, whereas for the rainbow the player goes on with a free
 * board until one exists.
 */
#include <algorithm>

#include "levelscreen/lessons/FUEAction.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Bomb.h"
#include "match3/powerups/RainbowChip.h"

// Power-ups that have come to the board while somebody played.

namespace levelscreen {

using engine::Vec2;
using match3::Bomb;
using match3::Chip;
using match3::FieldAssistant;
using match3::RainbowChip;
using match3::Slot;

// With a second place for the words, that one is for things below the middle.
static Vec2 PlaceOfWords(const FUEBaseStepData& data, const Slot& slot) {
    // Rows count from the bottom, and the division drops the half: on a board 9 high the bound is
    // 4, so rows 0 to 3 are low and the middle row 4 is not. A single given place serves both
    // halves, and an empty list falls back to a fixed one.
    const bool isLow = slot.y < FieldAssistant::Main().Height() / 2;
    const std::vector<Vec2>& places = data.popupShownPositions;
    return places.empty() ? Vec2(-510, 210) : places[isLow && places.size() > 1 ? 1 : 0];
}

// The bomb that the last step has made.
class FUEFindBombAction : public FUEPowerupAction {
    REFLECTED(FUEPowerupAction)

    int bombRadius = 0;
    int idChip = -1;  // its colour; -1: any

    FUEFindBombAction() : FUEPowerupAction(AMove()) {}

    Chance Look(FUEStep& step) override {
        if (!IsCalm()) {
            return Chance::Waits;
        }
        const Bomb* bomb = GetPumpkinPowerup();
        step.centerSlot = bomb ? bomb->GetSlot() : nullptr;
        return step.centerSlot ? Chance::Ready : Chance::Lost;
    }
    void PlayAction(FUEStep& step) override {
        step.ShowMask(data, PlaceOf(*step.centerSlot));
        step.ShowPopup(data, PlaceOfWords(data, *step.centerSlot));
        step.ShowAdditionalItems(data, PlaceOf(*step.centerSlot));
        step.AllowTouches({step.centerSlot});
        step.AllowAnySwap();
    }
    bool IsLost(const FUEStep& step) const override {
        const Chip* chip = step.centerSlot ? step.centerSlot->GetChip() : nullptr;
        // Judged only when calm, since a bomb may be out of its cell in the middle of a move.
        // Radius and colour are not compared again.
        return IsCalm() && (!chip || chip->powerup != Chip::PowerupType::Bomb);
    }

private:
    const Bomb* GetPumpkinPowerup() const {
        for (const Bomb* bomb : FieldAssistant::Main().GetCachedItems<Bomb>()) {
            // A bomb with no slot is passed over, since Look needs its cell. With idChip 3 only
            // colour 3 fits; -1 takes the first bomb of the right radius.
            if (bomb->Radius == bombRadius && (idChip < 0 || bomb->id == idChip) &&
                bomb->GetSlot()) {
                return bomb;
            }
        }
        return nullptr;
    }
};

// The first rainbow: the player plays on until the bottle has given one.
class FUEUseEnergyAction : public FUEPowerupAction {
    REFLECTED(FUEPowerupAction)

    FUEUseEnergyAction() : FUEPowerupAction(AMove()) {}

    void SetSceneBeforAction(FUEStep& step) override { step.AllowTheBoard(FUEStep::Buttons::Free); }
    Chance Look(FUEStep& step) override {
        const RainbowChip* rainbow = GetRainbowPowerup();
        if (!rainbow) {
            return Chance::Waits;
        }
        // As soon as a rainbow exists the free play ends, before calm is awaited; otherwise a
        // further move could use it up.
        step.TakeTheBoard();
        if (!IsCalm()) {
            return Chance::Waits;
        }
        step.centerSlot = rainbow->GetSlot();
        step.nearSlot = GetPartner(*step.centerSlot);
        return step.nearSlot ? Chance::Ready : Chance::Lost;
    }
    void PlayAction(FUEStep& step) override {
        step.ShowMask(data, PlaceOf({step.centerSlot, step.nearSlot}));
        step.ShowPopup(data, PlaceOfWords(data, *step.centerSlot));
        step.ShowAdditionalItems(data, PlaceOf(*step.centerSlot), PlaceOf(*step.nearSlot));
        step.AllowTouches({step.centerSlot, step.nearSlot});
        step.AllowSwapsAmong({step.centerSlot, step.nearSlot});
    }
    bool IsLost(const FUEStep& step) const override {
        const Chip* chip = step.centerSlot ? step.centerSlot->GetChip() : nullptr;
        return IsCalm() && (!chip || chip->powerup != Chip::PowerupType::Rainbow ||
                            !step.nearSlot || !step.nearSlot->GetChip());
    }

private:
    static const RainbowChip* GetRainbowPowerup() {
        const auto rainbows = FieldAssistant::Main().GetCachedItems<RainbowChip>();
        auto found = std::ranges::find_if(
            rainbows, [](const RainbowChip* rainbow) { return rainbow->GetSlot() != nullptr; });
        return found == rainbows.end() ? nullptr : *found;
    }

    // Above it, below it, or where there is one at all.
    static Slot* GetPartner(const Slot& rainbow) {
        for (match3::Side side : match3::Utils::straightSides) {
            Slot* near = rainbow[side];
            // The first side with a free plain piece wins, so the order of straightSides decides.
            // A side without a cell gives null and is skipped.
            if (near && match3::SessionAssistant::IsChipFree(*near, match3::Pieces::PlainOnly)) {
                return near;
            }
        }
        return nullptr;
    }
};

FIELDS(FUEFindBombAction, bombRadius, idChip)
FIELDS(FUEUseEnergyAction)

}  // namespace levelscreen
