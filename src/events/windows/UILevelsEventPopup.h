#pragma once

#include "core/util/UIConstants.h"
#include "events/windows/UIGift.h"
#include "events/windows/UISpecialEventPopup.h"
#include "ui/windows/WindowName.h"

namespace events {

// An event whose gifts lie along its levels: whoever reaches one gets it from a popup.
class UILevelsEventPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    std::vector<UIGift> gifts;
    ui::WindowName rewardPopupName = core::UIConstants::POPUP_REWARD;

    virtual void ShowRewardTooltip(int index);
    virtual void SendAnalytics() const;
    virtual bool OpenWaitingGift() { return false; }  // for who plays without fingers

    void OpenWindow() override;

protected:
    void UpdateElements() override;
    void ReceivReward(int index) override;
};

}  // namespace events
