#include "match3/board/Slot.h"
#include "match3/lessons/FUEAction.h"
#include "match3/lessons/Sought.h"

namespace match3 {

using engine::Vec2;

// Something on the board is seen for the first time: the light falls on one of its kind, and that
// one can be touched. `finds` names the kind in Sought.cpp.
class FUEFindSlotByTypeAction : public FUEPowerupAction {
    REFLECTED(FUEPowerupAction)

    std::string finds;

    std::string Fault() const {
        return finds.empty() || IsSought(finds) ? "" : "nobody knows how to find " + finds;
    }

    Chance Look(FUEStep& step) override {
        if (!IsCalm()) {
            return Chance::Waits;
        }
        const std::vector<Slot*> found = FindSought(finds);
        step.centerSlot = found.empty() ? nullptr : found.front();
        return step.centerSlot ? Chance::Ready : Chance::Lost;
    }

    void PlayAction(FUEStep& step) override {
        const Slot& slot = *step.centerSlot;
        FUEBaseStepData shown = data;
        shown.maskProperties.pivot = GetPivot(slot);
        step.ShowMask(shown, PlaceOf(slot));
        const std::vector<Vec2>& places = data.popupShownPositions;
        step.ShowPopup(data, GetNewPosition(slot, places.empty() ? Usual : places[0]));
        step.AllowTouches({step.centerSlot});
    }

private:
    static constexpr Vec2 Usual{510, 210};

    // The words go to the other side of the board, in both directions.
    static Vec2 GetNewPosition(const Slot& slot, Vec2 place) {
        const engine::Vec3 found = slot.Object().WorldPosition();
        return {found.x > 0 ? -place.x : place.x, found.y > 0 ? -place.y : place.y};
    }

    // A wall lies on the edge of its cell: there the light is.
    Vec2 GetPivot(const Slot& slot) const {
        constexpr float Near = 0.22f;
        if (finds != "FUEFindWallAction") {
            return data.maskProperties.pivot;
        }
        return slot.HasWall(Side::Top)      ? Vec2(0.5f, Near)
               : slot.HasWall(Side::Bottom) ? Vec2(0.5f, 1 - Near)
               : slot.HasWall(Side::Left)   ? Vec2(1 - Near, 0.5f)
                                            : Vec2(Near, 0.5f);
    }
};

FIELDS(FUEFindSlotByTypeAction, finds)

}  // namespace match3
