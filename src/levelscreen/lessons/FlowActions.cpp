/*
 * Lets a tutorial step wait for something outside the board: the refill of moves, a pause, or
 * nothing at all. Each action here hands its base a condition on construction, and that condition
 * tells when the step is over. The refill action also watches the out-of-moves window: Look
 * prepares it and waits until it stands open, PlayAction points at its play button, and IsLost
 * notices that it was closed.
 */
#include "levelscreen/lessons/FUEAction.h"
#include "levelscreen/windows/UIOutOfMovesWindow.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

// How a level goes on.

namespace levelscreen {

static std::unique_ptr<FUECondition> Nothing() {
    return std::make_unique<FUEEmptyCondition>();
}

class FUEWaitUntilMovesCome : public FUECondition {
    REFLECTED(FUECondition)

    bool IsOver() override { return match3::SessionAssistant::MovesCount() > 0; }
};

// The moves are used up, and more can be had. The player plays on until then.
class FUERefillMovesAction : public FUEAction {
    REFLECTED(FUEAction)

    FUERefillMovesAction() : FUEAction(std::make_unique<FUEWaitUntilMovesCome>()) {}

    void SetSceneBeforAction(FUEStep& step) override { step.AllowTheBoard(FUEStep::Buttons::Free); }
    Chance Look(FUEStep& step) override {
        auto* offer = ui::MadeWindow<UIOutOfMovesWindow>();
        // No window, or a closed one, is no loss yet: the step waits for it to appear.
        if (!offer || offer->IsWindowCompletelyClosed()) {
            return Chance::Waits;
        }
        // Look may run again while the window opens; without this flag each run would add one more
        // undo.
        if (!isFree) {
            isFree = true;
            offer->SetFUEMode(true);
            // The window is held by a Ref and tested, as it can be gone by the time of the undo.
            // Clearing isFree lets a later Look set the mode again.
            step.Undo([this, offer = engine::Ref(offer)] {
                isFree = false;
                if (offer) {
                    offer->SetFUEMode(false);
                }
            });
        }
        return offer->IsWindowCompletelyOpen() ? Chance::Ready : Chance::Waits;
    }
    void PlayAction(FUEStep& step) override {
        const auto& offer = *ui::MadeWindow<UIOutOfMovesWindow>();
        step.ShowMask(data, ui::PlaceOf(&offer.PlayButtonTransform->Object()));
        step.ShowPopup(data);
        step.ShowAdditionalItems(data, ui::PlaceOf(&offer.PlayButtonTransform->Object()));
    }
    // He has refused it.
    bool IsLost(const FUEStep&) const override {
        return ui::MadeWindow<UIOutOfMovesWindow>()->IsWindowCompletelyClosed();
    }

private:
    bool isFree = false;
};

// For a while the level can't be left, and no booster used.
class FUELockExitAction : public FUEAction {
    REFLECTED(FUEAction)

    FUELockExitAction() : FUEAction(std::make_unique<FUEWaitForSecondsCondition>()) {}

    void SetSceneBeforAction(FUEStep& step) override { step.AllowTheBoard(FUEStep::Buttons::Held); }
    void PlayAction(FUEStep&) override {}
};

// Only the statistics hear of it.
class FUETournamentAnalyticsStepAction : public FUEAction {
    REFLECTED(FUEAction)

    int tutorialStepId = 0;

    FUETournamentAnalyticsStepAction() : FUEAction(Nothing()) {}

    void PlayAction(FUEStep&) override {}
};

FIELDS(FUEWaitUntilMovesCome)
FIELDS(FUERefillMovesAction)
FIELDS(FUELockExitAction)
FIELDS(FUETournamentAnalyticsStepAction, tutorialStepId)

}  // namespace levelscreen
