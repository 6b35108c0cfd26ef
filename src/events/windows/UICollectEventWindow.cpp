#include "events/windows/UICollectEventWindow.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEventOpen.h"
#include "core/localization/Language.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/RewardPart.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UICollectEventWindow, goals, descriptionText, onEventNotActive, trackSpecialEventOpen)

void UICollectEventWindow::OpenWindow() {
    UICollectEventWindowBase::OpenWindow();
    if (!m_CollectItem || !m_RewardPart) {
        return onEventNotActive();
    }
    if (m_RewardPart->IsAllRewardsReceived()) {
        onEventNotActive();
    }
    UIGift::Show(goals, m_RewardPart);
    Say();
    UpdateProgress();
    if (trackSpecialEventOpen) {
        analytics::AnalyticsController::Call(
            &analytics::ISpecialEventHandler::SpecialEventOpen,
            {.eventName = Item()->id, .timeToEnd = Item()->GetSecondsLeft()});
    }
}

void UICollectEventWindow::Say() const {
    const bool hasMore = m_CollectItem->Progress() != m_CollectItem->LastProgress();
    const char* what = m_RewardPart->IsAllRewardsReceived() ? ".End" : hasMore ? ".Win" : ".Line";
    ui::SetTextIfThere(descriptionText, core::Language::Get(Item()->id + what, "Events"));
}

// What was new has been seen then.
void UICollectEventWindow::UpdateProgress() const {
    const int now = m_CollectItem->Progress();
    const int before = m_CollectItem->LastProgress();
    const int end = m_RewardPart->LastLevel();
    for (ui::UIProgress* shown : Object().FindAll<ui::UIProgress>(engine::Inactive::Include)) {
        shown->SetData(end, std::min(now, end), before, now != before, false);
    }
    ShowNumbers(end);
    m_CollectItem->SetProgress(now);
}

void UICollectEventWindow::ShowTooltip(int index) {
    if (index >= 0 && index < std::ssize(goals)) {
        tooltipPosition = goals[index].gameObject;
    }
    UICollectEventWindowBase::ShowTooltip(index);
}

}  // namespace events
