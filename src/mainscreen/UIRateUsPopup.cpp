/*
 * Runs the request for a rating from its opening to the report of the answer. SetScreenSource
 * comes first, OpenWindow stamps the time and hides the HUD, and the two buttons write their
 * result to the progress and to the answer before closing. CloseWindow reports that answer, resets
 * it and saves, so a close without a button counts as Closed.
 */
#include "mainscreen/UIRateUsPopup.h"

#include <utility>

#include "analytics/AnalyticsController.h"
#include "analytics/DTORateApp.h"
#include "core/util/DateTimeUtils.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/save/ProgressData.h"
#include "game/save/StorageController.h"
#include "shop/store/StoreReview.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

using game::GameController;

FIELDS(UIRateUsPopup)
METHODS(UIRateUsPopup, RateUsAction, CancelRatePopup)

std::int64_t UIRateUsPopup::Now() {
    constexpr std::int64_t Until1970 = 621'355'968'000'000'000;
    // The clock's count is taken as milliseconds of 10,000 units each, so one second after 1970
    // adds 1000 * 10,000 = 10,000,000.
    const auto since1970 = core::DateTimeUtils::GetLocalDateTime().time_since_epoch();
    return Until1970 + since1970.count() * 10'000;
}

void UIRateUsPopup::SetScreenSource(std::string source, bool byItself, double daysAfterDislike) {
    screenSource = std::move(source);
    isAuto = byItself;
    _waitingDaysAfterUserDislike = daysAfterDislike;
}

void UIRateUsPopup::OpenWindow() {
    if (IsWindowVisible()) {
        return;
    }
    UIPopupWindow::OpenWindow();
    if (GameController::IsProgressLoaded()) {
        GameController::GetProgress().LastRateAppShowDate = Now();
    }
    shop::StoreReview::Prepare();
    if (auto* screen = ui::IGameScreen::Find()) {
        screen->HideHUD();
    }
}

void UIRateUsPopup::RateUsAction() {
    if (!IsWindowVisible()) {
        return;  // pressed twice
    }
    GameController::GetProgress().AppIsRated = true;
    // Set before the popup closes, because CloseWindow reports it.
    answer = Answer::Rated;
    shop::StoreReview::Ask();
    ClosePopupAccepted();
}

void UIRateUsPopup::CancelRatePopup() {
    // The default of 5 days makes 120 hours, so the next date lies 4,320,000,000,000 units ahead.
    // Parts of a day count too, as the cast comes last.
    const double hours = _waitingDaysAfterUserDislike * 24;
    GameController::GetProgress().NextRateAppShowDate =
        Now() + static_cast<std::int64_t>(hours * Hour);
    answer = Answer::Declined;
    ClosePopupDenied();
}

void UIRateUsPopup::CloseWindow() {
    // Read before the base closes the window, so a repeated close passes without a second report
    // or save.
    const bool closes = IsWindowVisible();
    UIPopupWindow::CloseWindow();
    if (!closes) {
        return;
    }
    SendAnalyticsData();
    // Reset after the report, so a later opening doesn't inherit the old answer.
    answer = Answer::Closed;
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    auto* screen = ui::IGameScreen::Find();
    // While other windows wait in the queue, the default panel isn't called up.
    if (screen && ui::UIMainController::Instance()->IsEmptyQuenue()) {
        screen->ShowDefaultPanel();
    }
}

void UIRateUsPopup::SendAnalyticsData() const {
    analytics::AnalyticsController::Call(
        &analytics::ISocialHandler::RateApp,
        {.screenSource = screenSource,
         .value = static_cast<int>(answer),
         .isAuto = isAuto,
         .levelId = game::LevelLines::Instance()->GetMatch3Level()});
}

}  // namespace mainscreen
