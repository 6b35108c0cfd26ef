#include "events/windows/UIThanksgivingDay2019Popup.h"

#include "events/parts/RewardPart.h"
#include "mainscreen/UIRewardTooltipPopup.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(UIThanksgivingDay2019Popup, rewardPopupName, gifts)
METHODS(UIThanksgivingDay2019Popup, ShowRewardTooltip)

void UIThanksgivingDay2019Popup::UpdateElements() {
    UISpecialEventPopup::UpdateElements();
    UIGift::Show(gifts, m_RewardPart);
}

void UIThanksgivingDay2019Popup::ReceivReward(int index) {
    m_RewardPart->ShowReward(
        index,
        [self = engine::Ref(this)](auto&) {
            if (self && self->IsWindowVisible()) {
                self->UpdateElements();  // the next one may be due
            }
        },
        Queue::No, rewardPopupName);
}

void UIThanksgivingDay2019Popup::ShowRewardTooltip(int index) {
    auto* tooltip = ui::Window<mainscreen::UIRewardTooltipPopup>();
    if (tooltip && m_RewardPart) {
        tooltip->SetData(m_RewardPart->rewards[index].pack.Products(),
                         gifts[index].gameObject->WorldPosition());
        tooltip->OpenWindow();
    }
}

}  // namespace events
