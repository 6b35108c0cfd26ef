/*
 * Points the player at one booster in the goals window and waits until it is selected. Look finds
 * out whether the window can be used, PlayAction lights the booster up, and the condition made in
 * the constructor ends the step.
 */
#include "game/Boosters.h"
#include "match3/lessons/FUEAction.h"
#include "match3/windows/UIMatch3TaskWindow.h"

// What is explained before a level.

namespace match3 {

class FUEWaitUntilBoosterChosen : public FUECondition {
    REFLECTED(FUECondition)

    core::BoosterType boosterType = core::BoosterType::TwoBombs;

    bool IsOver() override { return game::Boosters::Instance()->IsBoosterSelected(boosterType); }
};

// A booster to take along. It is chosen in the window with the level's goals.
class FUEChooseBoosterAction : public FUEAction {
    REFLECTED(FUEAction)

    core::BoosterType boosterType = core::BoosterType::TwoBombs;

    FUEChooseBoosterAction() : FUEAction(std::make_unique<FUEWaitUntilBoosterChosen>()) {}

    Chance Look(FUEStep&) override {
        const UIMatch3TaskWindow* goals = UIMatch3TaskWindow::Find();
        // Lost if the window is missing or hidden or lacks this booster; while it is still opening
        // the step waits, so that the mask is placed on a booster at rest.
        return !goals || !goals->IsWindowVisible() || !goals->GetBoosterElementByType(boosterType)
                   ? Chance::Lost
               : goals->IsWindowCompletelyOpen() ? Chance::Ready
                                                 : Chance::Waits;
    }
    void PlayAction(FUEStep& step) override {
        // The condition was built with the default type, before this action's own boosterType was
        // filled in, so it is copied over now.
        if (auto* chosen = dynamic_cast<FUEWaitUntilBoosterChosen*>(condition.get())) {
            chosen->boosterType = boosterType;
        }
        // Neither the window nor the element is tested: Look must have answered Ready just before.
        const engine::SceneObject& booster =
            UIMatch3TaskWindow::Find()->GetBoosterElementByType(boosterType)->Object();
        step.ShowMask(data, ui::PlaceOf(&booster));
        step.ShowPopup(data);
        step.ShowAdditionalItems(data, ui::PlaceOf(&booster));
    }
    bool IsLost(const FUEStep&) const override {
        return !UIMatch3TaskWindow::Find()->IsWindowVisible();
    }
    // The base would answer true here, since before a level there may be no LevelLogic.
    bool IsOver() const override { return false; }
};

FIELDS(FUEWaitUntilBoosterChosen, boosterType)
FIELDS(FUEChooseBoosterAction, boosterType)

}  // namespace match3
