#include "events/windows/UICollectEventWindow.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEventOpen.h"
#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/RewardPart.h"
#include "ui/toolkit/IfThere.h"

namespace events {

using core::Language;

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

// Some have a form for one and another for several: "1 string to go."
static std::string TextWithNumber(const std::string& key, int number) {
    const std::string counted = Language::CurrentPf().GetPluralizedKey(key, std::to_string(number));
    return engine::Format(Language::Get(Language::Has(counted, "Events") ? counted : key, "Events"),
                          number);
}

void UICollectEventWindow::Say() const {
    const int now = m_CollectItem->Progress();
    const char* what = now >= m_RewardPart->LastLevel()       ? ".End"
                       : now != m_CollectItem->LastProgress() ? ".Win"
                                                              : ".Line";
    ui::SetTextIfThere(descriptionText, TextWithNumber(Item()->id + what, ToNextGift()));
}

int UICollectEventWindow::ToNextGift() const {
    const int next = m_RewardPart->FindNext();
    return next < 0 ? 0 : m_RewardPart->rewards[next].level - m_CollectItem->Progress();
}

// What was new has been seen then.
void UICollectEventWindow::UpdateProgress() const {
    const int now = m_CollectItem->Progress();
    const int before = m_CollectItem->LastProgress();
    const int end = m_RewardPart->LastLevel();
    for (ui::UIProgress* shown : Object().FindAll<ui::UIProgress>(engine::Inactive::Include)) {
        shown->MoveTo(end, std::min(now, end), std::min(before, end));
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
