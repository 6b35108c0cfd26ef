#include "events/windows/UICollectEventWindowBase.h"

#include <algorithm>

#include "engine/base/IfAlive.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/RewardPart.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(UICollectEventWindowBase, countText, formattedProgressText, progressFormat, timerTextElement,
       timerUpdater, tooltipPopupName, tooltipPosition, tooltipTextKey)
METHODS(UICollectEventWindowBase, ShowTooltip)

void UICollectEventWindowBase::Init(CompositeEventItem& item) {
    UIEventWindow::Init(item);
    m_CollectItem = dynamic_cast<CollectEventItem*>(&item);
    m_RewardPart = item.GetPart<RewardPart>();
    StartTimer();
}

void UICollectEventWindowBase::OpenWindow() {
    UIEventWindow::OpenWindow();
    if (countText && m_CollectItem) {
        countText->SetText(std::to_string(m_CollectItem->Progress()));
    }
}

bool UICollectEventWindowBase::IsActive() const {
    return m_CollectItem && m_CollectItem->IsActive();
}

void UICollectEventWindowBase::StartTimer() {
    if (timerTextElement && timerUpdater) {
        timerUpdater->StartUpdater(
            engine::IfAlive(this, &UICollectEventWindowBase::UpdateTimerText), 1);
    }
}

void UICollectEventWindowBase::UpdateTimerText() {
    ShowTimeLeft(*timerTextElement);
}

void UICollectEventWindowBase::ShowWayToNextGift(ui::UIProgress* bar) const {
    const int next = m_RewardPart->FindNext();
    if (next < 0) {
        return;
    }
    const int from = next > 0 ? m_RewardPart->rewards[next - 1].level : 0;
    const int now = m_CollectItem->Progress();
    const int before = m_CollectItem->LastProgress();
    const int wanted = m_RewardPart->rewards[next].level;
    if (bar) {
        bar->MoveTo(wanted - from, now - from, std::max(before - from, 0));
    }
    ShowNumbers(wanted);
}

void UICollectEventWindowBase::ShowNumbers(int wanted) const {
    ui::SetTextIfThere(
        formattedProgressText,
        engine::Format(progressFormat, std::min(m_CollectItem->Progress(), wanted), wanted));
}

void UICollectEventWindowBase::ShowTooltip(int index) {
    using rewards::UIRewardTooltipPopup;
    using rewards::UIRewardTooltipPopupWithText;
    const int shown = index >= 0 || !m_RewardPart ? index : m_RewardPart->FindNext();
    auto* tooltip = ui::UIMainController::FindWindow<UIRewardTooltipPopup>(tooltipPopupName);
    if (!tooltip || !m_RewardPart || !tooltipPosition || shown < 0) {
        return;
    }
    RewardEventData& gift = m_RewardPart->rewards[shown];
    if (auto* speaks = dynamic_cast<UIRewardTooltipPopupWithText*>(tooltip)) {
        const int missing = gift.level - m_CollectItem->Progress();
        if (tooltipTextKey.key.empty() || missing < 1) {
            return;
        }
        speaks->SetData(gift.pack.Products(), *tooltipPosition,
                        engine::Format(tooltipTextKey.ToString(), missing));
    } else {
        tooltip->SetData(gift.pack.Products(), *tooltipPosition);
    }
    tooltip->OpenWindow();
}

}  // namespace events
