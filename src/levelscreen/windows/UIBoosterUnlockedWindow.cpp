/*
 * Shows a newly unlocked booster and reports the opening and closing of its window as tutorial
 * steps. Both reports name the type that SetData stored, so SetData has to run before OpenWindow.
 */
#include "levelscreen/windows/UIBoosterUnlockedWindow.h"

#include "analytics/AnalyticsController.h"
#include "analytics/AnalyticsWords.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"

namespace levelscreen {

FIELDS(UIBoosterUnlockedWindow, BoosterContainer, boosterName, boosters)
METHODS(UIBoosterUnlockedWindow, OnContinueButtonClick)

UIBoosterUnlockedWindow& UIBoosterUnlockedWindow::SetData(core::BoosterType type) {
    currentBoosterType = type;
    // The window can be filled again: the earlier picture goes first, or two would lie in the
    // container.
    if (m_booster) {
        m_booster->Destroy();
    }
    m_booster = UIBuyBoosterWindow::ShowBooster(boosters, type, *BoosterContainer);
    boosterName->SetText(UIBuyBoosterWindow::NameOf(type));
    return *this;
}

void UIBoosterUnlockedWindow::OpenWindow() {
    UIPopupWindow::OpenWindow();
    Report(analytics::AnalyticsWords::TUTORIAL_BOOSTER_UNLOCK_SHOW);
}

void UIBoosterUnlockedWindow::CloseWindow() {
    UIPopupWindow::CloseWindow();
    Report(analytics::AnalyticsWords::TUTORIAL_BOOSTER_UNLOCK_HIDE);
}

void UIBoosterUnlockedWindow::Report(const char* step) const {
    // The step is a pattern into which the booster's name is put.
    analytics::AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence,
                                         engine::Format(step, engine::NameOf(currentBoosterType)));
}

}  // namespace levelscreen
