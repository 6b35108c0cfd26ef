#pragma once

#include "rewards/UIRewardPopupNew.h"

namespace events {

// Shows what a day of a MonthlyRewardItem brings, and how many are still to come.
class UIMonthlyRewardPopup : public rewards::UIRewardPopupNew {
    REFLECTED(rewards::UIRewardPopupNew)

    engine::Ref<engine::Label> _bonusesLeftText;
    int Bonusesleft = 0;

    void OpenWindow() override;
};

}  // namespace events
