/*
 * Explains things on the board by marking them, without asking for a move. The item actions share
 * one course: GetPositions gathers the matching cells, Look turns an empty result into a loss once
 * the board is calm, and PlayAction shows the words and marks each cell found. A subclass replaces
 * GetPositions with its own test, passed to Where. Two further actions stand apart from this: one
 * shows words with no place, the other lights a single cell given by column and row.
 */
#include "levelscreen/lessons/FUEAction.h"
#include "levelscreen/lessons/Sought.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/IceAbility.h"
#include "match3/covers/Portal.h"
#include "match3/pieces/Chip.h"
#include "ui/windows/UIMainController.h"

// What a tutorial only shows. A tap goes on.

namespace levelscreen {

using match3::Side;
using match3::Slot;

// Marks around all things of a kind.
class FUEShowItemsAction : public FUEAction {
    REFLECTED(FUEAction)

    std::string finds;  // in Sought.cpp

    // The subclasses here replace this search, so finds is read only when this class itself is
    // used.
    virtual std::vector<Slot*> GetPositions() const { return FindSought(finds); }

    Chance Look(FUEStep&) override {
        // Calm is asked first: a search while pieces still move could come out empty and lose the
        // step too early.
        return !IsCalm() ? Chance::Waits : GetPositions().empty() ? Chance::Lost : Chance::Ready;
    }
    void PlayAction(FUEStep& step) override {
        step.ShowPopup(data);
        // Searched anew rather than kept from Look, so the marks fit the board as it is now.
        for (const Slot* slot : GetPositions()) {
            step.ShowAdditionalItems(data, PlaceOf(*slot));
        }
    }

protected:
    template <class Test>
    static std::vector<Slot*> Where(Test test) {
        std::vector<Slot*> found;
        match3::FieldAssistant::Main().GetSlots([&](Slot& slot) { return test(slot); }, found);
        return found;
    }
};

class FUEShowItemsChipsAction : public FUEShowItemsAction {
    REFLECTED(FUEShowItemsAction)

    int idChip = 0;

    std::vector<Slot*> GetPositions() const override {
        return Where(
            [&](const Slot& slot) { return slot.GetChip() && slot.GetChip()->id == idChip; });
    }
};

class FUEShowItemsPortalsAction : public FUEShowItemsAction {
    REFLECTED(FUEShowItemsAction)

    bool isInput = false;

    // With the default false this finds the portals that aren't inputs.
    std::vector<Slot*> GetPositions() const override {
        return Where([&](const Slot& slot) {
            const match3::Portal* portal = slot.Get<match3::Portal>();
            return portal && portal->isInput == isInput;
        });
    }
};

class FUEShowItemsShellAction : public FUEShowItemsAction {
    REFLECTED(FUEShowItemsAction)

    int power = 1;

    std::vector<Slot*> GetPositions() const override {
        return Where([&](const Slot& slot) {
            const match3::Chip* chip = slot.GetChip();
            const match3::IceAbility* ice = chip ? chip->GetAbility<match3::IceAbility>() : nullptr;
            // The strength must match exactly: power 1 passes over ice of power 2.
            return ice && ice->Power() == power;
        });
    }
};

// Cells with just these walls.
class FUEShowItemsWallsAction : public FUEShowItemsAction {
    REFLECTED(FUEShowItemsAction)

    bool rightWall = false;
    bool leftWall = false;
    bool topWall = false;
    bool bottomWall = false;

    std::vector<Slot*> GetPositions() const override {
        return Where([&](const Slot& slot) {
            // All four sides must agree, the false ones too. With only rightWall set, a cell with
            // walls right and top is left out; with none set, the cells without walls are found.
            return slot.HasWall(Side::Right) == rightWall && slot.HasWall(Side::Left) == leftWall &&
                   slot.HasWall(Side::Top) == topWall && slot.HasWall(Side::Bottom) == bottomWall;
        });
    }
};

// Layers of cells by their number.
class FUEShowItemsImmovableAction : public FUEShowItemsAction {
    REFLECTED(FUEShowItemsAction)

    int immovableId = 0;

    std::vector<Slot*> GetPositions() const override {
        return Where([&](const Slot& slot) {
            // The number may lie in any layer, and the first hit ends the search, so a cell is
            // listed once however many layers carry it.
            for (int layer = 0; layer < match3::LayerCount; ++layer) {
                const match3::Immovable* there = slot.Get(static_cast<match3::Layer>(layer));
                if (there && there->id == immovableId) {
                    return true;
                }
            }
            return false;
        });
    }
};

// Words alone.
class FUEShowItemsWithoutAdditionalItemsAction : public FUEAction {
    REFLECTED(FUEAction)

    void PlayAction(FUEStep& step) override {
        step.ShowMask(data, nullptr);
        step.ShowPopup(data);
    }
};

class FUEShowItemAtPositionAction : public FUEPowerupAction {
    REFLECTED(FUEPowerupAction)

    engine::Vec2 slotPosition;  // column and row

    Chance Look(FUEStep& step) override {
        // The coordinates are cut to whole numbers, so (3, 5) is column 3, row 5. Where GetSlot
        // gives no cell the step is lost, but not before the board is calm.
        step.centerSlot = match3::FieldAssistant::Main().GetSlot(static_cast<int>(slotPosition.x),
                                                                 static_cast<int>(slotPosition.y));
        return !IsCalm() ? Chance::Waits : step.centerSlot ? Chance::Ready : Chance::Lost;
    }
    void PlayAction(FUEStep& step) override {
        step.ShowMask(data, PlaceOf(*step.centerSlot));
        step.ShowPopup(data);
    }
};

FIELDS(FUEShowItemsAction, finds)
FIELDS(FUEShowItemsChipsAction, idChip)
FIELDS(FUEShowItemsPortalsAction, isInput)
FIELDS(FUEShowItemsShellAction, power)
FIELDS(FUEShowItemsWallsAction, rightWall, leftWall, topWall, bottomWall)
FIELDS(FUEShowItemsImmovableAction, immovableId)
FIELDS(FUEShowItemsWithoutAdditionalItemsAction)
FIELDS(FUEShowItemAtPositionAction, slotPosition)

}  // namespace levelscreen
