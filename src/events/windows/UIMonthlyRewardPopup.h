#pragma once

#include "mainscreen/UIRewardPopupNew.h"

namespace events {

// Shows what a day of a MonthlyRewardItem brings, and how many are still to come.
class UIMonthlyRewardPopup : public mainscreen::UIRewardPopupNew {
    REFLECTED(mainscreen::UIRewardPopupNew)

    engine::Ref<engine::Label> _bonusesLeftText;
    int Bonusesleft = 0;

    void OpenWindow() override;
};

}  // namespace events
