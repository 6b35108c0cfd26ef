/*
 * Points a tutorial step at something around the board: a panel, a booster button, the energy bar,
 * the move counter or a score table. A subclass names its target; the shared base waits for calm
 * and for the panels to stand still, then puts mask, popup and extras at that target. Targets are
 * looked up anew at each call, and one that is null or inactive counts as lost. The booster and
 * move-counter steps also leave an undo with the step, which removes their listeners or stops
 * their counting.
 */
#include "engine/scene/Routine.h"
#include "game/Boosters.h"
#include "game/products/DTOProduct.h"
#include "levelscreen/hud/BoosterButton.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/lessons/FUEAction.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

// Things around the board.

namespace levelscreen {

using engine::SceneObject;
using match3::SessionAssistant;

class FUEShowUIAction : public FUEAction {
    REFLECTED(FUEAction)
    using FUEAction::FUEAction;

    // Null while it isn't there.
    virtual const SceneObject* Target() const = 0;

    // Without a HUD there is nothing to wait for, so the step is lost. Asking this first also
    // guards IsShown, which uses the HUD instance unchecked. The target isn't tested here; IsLost
    // does that.
    Chance Look(FUEStep&) override {
        return !HUDController::HasInstance() ? Chance::Lost
               : IsCalm() && IsShown()       ? Chance::Ready
                                             : Chance::Waits;
    }
    void PlayAction(FUEStep& step) override {
        step.ShowMask(data, ui::PlaceOf(Target()));
        step.ShowPopup(data);
        step.ShowAdditionalItems(data, ui::PlaceOf(Target()));
    }
    bool IsLost(const FUEStep&) const override { return !Target() || !Target()->IsActive(); }

protected:
    // The panels slide in when the level begins.
    static bool IsShown() {
        const HUDController& hud = *HUDController::Instance();
        return hud.hud && !hud.ProgressPanelTrans->IsAnimationPlaying();
    }
};

// Whatever has a name on the screen.
class FUEShowUIByAnchorAction : public FUEShowUIAction {
    REFLECTED(FUEShowUIAction)
    using FUEShowUIAction::FUEShowUIAction;

    std::string AnchorId;

    const SceneObject* Target() const override {
        const auto* windows = ui::UIMainController::Instance();
        const ui::IAnchor* anchor =
            windows ? windows->anchorController.GetAnchor(AnchorId) : nullptr;
        return anchor ? anchor->Position() : nullptr;
    }
};

// --- boosters

class FUEFindBoosterOnPanel : public FUEShowUIByAnchorAction {
    REFLECTED(FUEShowUIByAnchorAction)
};

// The player gets one if he has none, and chooses it.
class FUEBoosterPanelAction : public FUEShowUIByAnchorAction {
    REFLECTED(FUEShowUIByAnchorAction)

    core::BoosterType boosterType = core::BoosterType::Hammer;
    bool deselectBooster = false;  // it was only to be shown

    FUEBoosterPanelAction()
        : FUEShowUIByAnchorAction(std::make_unique<FUEWaitUntilButtonClickedStepData>()) {}

    Chance Look(FUEStep& step) override {
        const game::Boosters* boosters = game::Boosters::Instance();
        if (!boosters || boosters->IsBoosterLocked(boosterType)) {
            return Chance::Lost;
        }
        const HUDController* hud = HUDController::Instance();
        // Only a HUD whose booster panel is still hidden makes the step wait. With no HUD the
        // question goes to the base, which answers Lost.
        return hud && !hud->BoosterPanelTrans->isElementShown ? Chance::Waits
                                                              : FUEShowUIByAnchorAction::Look(step);
    }

    void PlayAction(FUEStep& step) override {
        FUEShowUIByAnchorAction::PlayAction(step);
        Give();
        HUDController::RefreshBoosterButton();
        HUDController::EnableBoosterButton();
        const HUDController& hud = *HUDController::Instance();
        // Each of these buttons that exists gets the listener, whatever boosterType says, so a
        // click on any of them calls Finish.
        for (const BoosterButton* booster :
             {hud.hammerButton.Get(), hud.gloveButton.Get(), hud.crossRocketButton.Get()}) {
            engine::Ref<engine::Button> button = booster ? booster->button : nullptr;
            if (button) {
                button->clicked.Add(this, &FUEBoosterPanelAction::Finish);
                // The button can be gone before the undo runs, so its Ref is tested again. Taking
                // the listener off keeps a later click from calling Finish after the step.
                step.Undo([this, button] {
                    if (button) {
                        button->clicked.RemoveAll(this);
                    }
                });
            }
        }
    }

private:
    void Finish() {
        if (auto* pressed = dynamic_cast<FUEWaitUntilButtonClickedStepData*>(condition.get())) {
            pressed->Finish();
        }
        if (deselectBooster) {
            HUDController::DeselectBoosterButton();
        }
    }

    void Give() const {
        constexpr int InTutorial = 8;  // as the statistics know it
        game::Boosters& boosters = *game::Boosters::Instance();
        // Only an empty stock is filled: 0 becomes 1, while 3 stays 3.
        if (boosters.GetBoosterCount(boosterType) == 0) {
            boosters.AddBooster(boosterType, 1);
        }
        using analytics::AnalyticsConstants;
        auto given = game::DTOProduct::Of(AnalyticsConstants::GetProductByBooster(boosterType), 1,
                                          boosters.GetBoosterCount(boosterType))
                         .InLevel();
        given.product_action_id = InTutorial;
        given.action = AnalyticsConstants::ProductMovementAction::Rewarded;
        given.Report();
    }
};

// --- energy and moves

// Nothing falls while the player reads of it.
class FUEEnergyBarAction : public FUEShowUIAction {
    REFLECTED(FUEShowUIAction)

    const SceneObject* Target() const override {
        const EnergyBar* bar = HUDController::GetEnergyBar();
        return bar ? bar->rainbow.Get() : nullptr;
    }

    void SetSceneBeforAction(FUEStep& step) override { step.AllowTheBoard(FUEStep::Buttons::Free); }
    // He plays on until there is some.
    Chance Look(FUEStep& step) override {
        const match3::LevelLogic* level = SessionAssistant::Logic();
        if (!level || level->EnergyFillAmount() == 0) {
            return Chance::Waits;
        }
        // Taken before the base is asked: that may still answer Waits until all is calm, and the
        // free play should end with the first energy.
        step.TakeTheBoard();
        return FUEShowUIAction::Look(step);
    }
    void PlayAction(FUEStep& step) override {
        step.HoldBoard();
        FUEShowUIAction::PlayAction(step);
    }
};

// The same before there is any.
class FUEChargeEnergyAction : public FUEEnergyBarAction {
    REFLECTED(FUEEnergyBarAction)

    void SetSceneBeforAction(FUEStep&) override {}
    // Goes past the parent's Look, since that would wait for energy and take the board. PlayAction
    // is still the parent's, so the board is held while the words are shown.
    Chance Look(FUEStep& step) override { return FUEShowUIAction::Look(step); }
};

// Raises the shown number by one every quarter of a second until it meets the real one.
// FUEMatchAddMoveAction leaves the gap: with deltaMovesCount 5 and 20 real moves the HUD starts at
// 15 and needs five rounds, the fifth beginning after one second. The real count is read again
// each round, and a HUD that isn't behind is left as it is.
static engine::Routine CountMoves() {
    constexpr double Pause = 0.25;
    while (HUDController::GetMovesCount() < SessionAssistant::MovesCount()) {
        HUDController::SetMovesCount(HUDController::GetMovesCount() + 1);
        co_await engine::Seconds(Pause);
    }
}

// With those that the last step has brought: they are counted up.
class FUEMovesCountAction : public FUEShowUIAction {
    REFLECTED(FUEShowUIAction)

    const SceneObject* Target() const override {
        const HUDController* hud = HUDController::Instance();
        return hud ? &hud->ProgressPanel->MovesCountLabel->Object() : nullptr;
    }
    void PlayAction(FUEStep& step) override {
        FUEShowUIAction::PlayAction(step);
        engine::RoutineHandle counting = CountMoves().StartOn(*HUDController::Instance());
        // A step that ends during the count would leave the HUD too low, so the undo stops the
        // routine and sets the real number at once.
        step.Undo([counting]() mutable {
            counting.Stop();
            HUDController::SetMovesCount(SessionAssistant::MovesCount());
        });
    }
};

class FUETaskPanelAction : public FUEShowUIAction {
    REFLECTED(FUEShowUIAction)

    int id = 0;  // of a goal

    const SceneObject* Target() const override {
        const HUDController* hud = HUDController::Instance();
        const UICollectTaskInfo* goal = hud ? hud->ProgressPanel->GetSlot(id) : nullptr;
        return goal ? &goal->Object() : nullptr;
    }
    Chance Look(FUEStep& step) override {
        // The base Look doesn't test the target, so a missing goal slot is caught here. It is
        // judged only once the panel has stopped sliding; until then the base answers Waits.
        return HUDController::HasInstance() && IsShown() && !Target() ? Chance::Lost
                                                                      : FUEShowUIAction::Look(step);
    }
};

// --- points for the table of a tournament

class FUEShowTaskTournamentScoresAction : public FUEShowUIByAnchorAction {
    REFLECTED(FUEShowUIByAnchorAction)
    FUEShowTaskTournamentScoresAction() { AnchorId = "TablePoints"; }
};

// Beside what the won level has brought.
class FUEShowWinTournamentScoresAction : public FUEShowUIByAnchorAction {
    REFLECTED(FUEShowUIByAnchorAction)
    FUEShowWinTournamentScoresAction() { AnchorId = "TableWon"; }

    // Asks for neither a HUD nor calm, unlike the base. A missing anchor means waiting here, not
    // loss.
    Chance Look(FUEStep&) override { return Target() ? Chance::Ready : Chance::Waits; }
    void PlayAction(FUEStep& step) override {
        HUDController::HideAlice(true);
        FUEShowUIByAnchorAction::PlayAction(step);
    }
    bool IsOver() const override { return !SessionAssistant::Logic(); }
};

FIELDS(FUEShowUIAction)
FIELDS(FUEShowUIByAnchorAction, AnchorId)
FIELDS(FUEFindBoosterOnPanel)
FIELDS(FUEBoosterPanelAction, boosterType, deselectBooster)
FIELDS(FUEEnergyBarAction)
FIELDS(FUEChargeEnergyAction)
FIELDS(FUEMovesCountAction)
FIELDS(FUETaskPanelAction, id)
FIELDS(FUEShowTaskTournamentScoresAction)
FIELDS(FUEShowWinTournamentScoresAction)

}  // namespace levelscreen
