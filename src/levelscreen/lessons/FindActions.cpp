#include <algorithm>

#include "levelscreen/lessons/FUEAction.h"
#include "levelscreen/lessons/Sought.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/Portal.h"
#include "match3/covers/Water.h"
#include "match3/pieces/DummyChip.h"

namespace levelscreen {

using engine::Vec2;
using match3::Slot;

// Some things lie over several cells.
static std::vector<Slot*> CellsOfThing(Slot& slot) {
    std::vector<Slot*> cells{&slot};
    const auto* part = dynamic_cast<const match3::DummyChip*>(slot.GetChip());
    if (part) {
        match3::FieldAssistant::Main().GetSlots(
            [&](const Slot& other) {
                return &other != &slot && other.GetChip() &&
                       part->AnyAbility([&](const auto& thing) {
                           return other.GetChip()->AnyAbility(
                               [&](const auto& there) { return &there == &thing; });
                       });
            },
            cells);
    }
    return cells;
}

static std::vector<Slot*> PondAround(Slot& slot) {
    std::vector<Slot*> pond{&slot};
    for (std::size_t seen = 0; seen < pond.size(); ++seen) {
        for (match3::Side side : match3::Utils::straightSides) {
            Slot* near = pond[seen]->GetNearSlot(side);
            if (near && near->Get<match3::Water>() && std::ranges::find(pond, near) == pond.end()) {
                pond.push_back(near);
            }
        }
    }
    return pond;
}

// A wall stands between two cells.
static Slot* BehindWall(const Slot& slot) {
    for (match3::Side side : match3::Utils::straightSides) {
        if (slot.HasWall(side)) {
            return match3::FieldAssistant::Main().GetNearSlot(slot.x, slot.y, side);
        }
    }
    return nullptr;
}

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
        Slot& slot = *step.centerSlot;
        step.ShowMask(data, PlaceOf(AllOf(slot)));
        const match3::Portal* burrow = slot.Get<match3::Portal>();
        if (burrow && burrow->GetConnectedSlot()) {  // its other end
            step.ShowAdditionalItems(data, PlaceOf(*burrow->GetConnectedSlot()));
        }
        const std::vector<Vec2>& places = data.popupShownPositions;
        step.ShowPopup(data, GetNewPosition(slot, places.empty() ? Usual : places[0]));
        step.AllowTouches({step.centerSlot});
    }

private:
    std::vector<Slot*> AllOf(Slot& slot) const {
        std::vector<Slot*> lit = finds == "Water" ? PondAround(slot) : CellsOfThing(slot);
        Slot* other = finds == "Wall" ? BehindWall(slot) : nullptr;
        if (other) {
            lit.push_back(other);
        }
        return lit;
    }

    static constexpr Vec2 Usual{510, 210};

    // The words go to the other side of the board, in both directions.
    static Vec2 GetNewPosition(const Slot& slot, Vec2 place) {
        const engine::Vec3 found = slot.Object().WorldPosition();
        return {found.x > 0 ? -place.x : place.x, found.y > 0 ? -place.y : place.y};
    }
};

FIELDS(FUEFindSlotByTypeAction, finds)

}  // namespace levelscreen
