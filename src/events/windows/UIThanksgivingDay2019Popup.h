#pragma once

#include "core/util/UIConstants.h"
#include "events/windows/UIGift.h"
#include "events/windows/UISpecialEventPopup.h"
#include "ui/windows/WindowName.h"

namespace events {

// An event whose gifts lie along its levels: whoever reaches one gets it from a popup.
class UIThanksgivingDay2019Popup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    std::vector<UIGift> gifts;
    ui::WindowName rewardPopupName = core::UIConstants::POPUP_REWARD;

    void ShowRewardTooltip(int index);

protected:
    void UpdateElements() override;
    void ReceivReward(int index) override;
};

}  // namespace events
