#include "analytics/AnalyticsController.h"
#include "analytics/DTOLineShowUp.h"
#include "events/CompositeEventItem.h"
#include "events/windows/UICollectEventWindow.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"

namespace events {

// The window of a LineEventItem.
class UILinePopup : public UICollectEventWindow {
    REFLECTED(UICollectEventWindow)

    void OpenWindow() override {
        UICollectEventWindow::OpenWindow();
        if (!Item()) {
            return;  // somebody has opened it by its name alone
        }
        analytics::AnalyticsController::Call(
            &analytics::ILineEventHandler::LineShowUp,
            {.isAuto = IsAutoOpen,
             .timeToEnd = Item()->GetSecondsLeft(),
             .lineId = Item()->id,
             .levelId = game::LevelLines::Instance()->GetMatch3Level(),
             .isClientDepositor = game::IAPHistory::Saved().IsDepositor()});
    }
};

FIELDS(UILinePopup)

}  // namespace events
