/*
 * Asks for consent to notifications and carries out the answer. Both buttons take the same path:
 * set the choice in the game controller, close the popup as accepted or denied, then report the
 * answer to analytics. The escape button is another way to the refusal.
 */
#include "analytics/AnalyticsController.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Asks whether the game may send notifications.
class UIPushEnablePopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    // Whoever turns away hasn't said yes.
    void TryCloseWindowByEscapeButton() override {
        // A press before the window is completely open is ignored and doesn't count as a refusal.
        if (IsWindowCompletelyOpen()) {
            DisablePushNotifications();
        }
    }

    void EnablePushNotifications() {
        game::GameController::Instance()->EnablePushNotifications();
        ClosePopupAccepted();
        Report(true);
    }
    void DisablePushNotifications() {
        game::GameController::Instance()->DisablePushNotifications();
        ClosePopupDenied();
        Report(false);
    }

private:
    // Takes nothing from the popup: the answer comes as an argument, while the level and whether
    // the player is a depositor are read at the moment of the report.
    static void Report(bool accepted) {
        analytics::AnalyticsController::Call(&analytics::ISocialHandler::PushPopup, accepted,
                                             game::LevelLines::Instance()->GetMatch3Level(),
                                             game::IAPHistory::Saved().IsDepositor());
    }
};

FIELDS(UIPushEnablePopup)
METHODS(UIPushEnablePopup, EnablePushNotifications, DisablePushNotifications)

}  // namespace mainscreen
