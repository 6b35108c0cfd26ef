#include "events/windows/UILevelsEventPopup.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEventOpen.h"
#include "events/CompositeEventItem.h"
#include "events/parts/LevelEventPart.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UIThanksgivingDay2019Popup.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(UILevelsEventPopup, rewardPopupName, gifts)
METHODS(UILevelsEventPopup, ShowRewardTooltip)
FIELDS(UIThanksgivingDay2019Popup)

void UILevelsEventPopup::OpenWindow() {
    UISpecialEventPopup::OpenWindow();
    if (Item()) {
        SendAnalytics();
    }
}

void UILevelsEventPopup::SendAnalytics() const {
    analytics::AnalyticsController::Call(&analytics::ISpecialEventHandler::SpecialEventOpen,
                                         {.eventName = Item()->id,
                                          .isAuto = IsAutoOpen ? 0 : 1,
                                          .timeToEnd = Item()->GetSecondsLeft(),
                                          .eventLevelId = m_LevelPart ? m_LevelPart->Progress : 0});
}

void UILevelsEventPopup::UpdateElements() {
    UISpecialEventPopup::UpdateElements();
    UIGift::Show(gifts, m_RewardPart);
}

void UILevelsEventPopup::ReceivReward(int index) {
    m_RewardPart->ShowReward(
        index,
        [self = engine::Ref(this)](auto&) {
            if (self && self->IsWindowVisible()) {
                self->UpdateElements();  // the next one may be due
            }
        },
        Queue::No, rewardPopupName);
}

void UILevelsEventPopup::ShowRewardTooltip(int index) {
    auto* tooltip = ui::Window<rewards::UIRewardTooltipPopup>();
    if (tooltip && m_RewardPart) {
        tooltip->SetData(m_RewardPart->rewards[index].pack.Products(), *gifts[index].gameObject);
        tooltip->OpenWindow();
    }
}

}  // namespace events
