#include "events/windows/UITasksForLevelPartWithGifts.h"

#include <algorithm>

#include "events/kinds/CollectEventItem.h"
#include "events/parts/RewardPart.h"

namespace events {

FIELDS(UITasksForLevelPartWithGifts, goals, progress)

void UITasksForLevelPartWithGifts::OpenWindow() {
    if (!IsActive()) {
        return;
    }
    UICollectEventWindowBase::OpenWindow();
    UIGift::Show(goals, m_RewardPart);
    PlaceGifts();
    const int now = m_CollectItem->Progress();
    const int before = m_CollectItem->LastProgress();
    progress->MoveTo(m_RewardPart->LastLevel(), now, before);
}

void UITasksForLevelPartWithGifts::PlaceGifts() const {
    const auto end = static_cast<float>(m_RewardPart->LastLevel());
    const std::size_t count = std::min(goals.size(), m_RewardPart->rewards.size());
    for (std::size_t i = 0; i < count; ++i) {
        engine::RectTransform& gift = *goals[i].gameObject->Rect();
        const float part = static_cast<float>(m_RewardPart->rewards[i].level) / end;
        gift.SetAnchors({part, gift.AnchorMin().y}, {part, gift.AnchorMax().y});
    }
}

void UITasksForLevelPartWithGifts::ShowTooltip(int index) {
    tooltipPosition = goals.at(index).gameObject;
    UICollectEventWindowBase::ShowTooltip(index);
}

}  // namespace events
