#pragma once

#include "mainscreen/UIRewardPopupNew.h"

namespace mainscreen {

// A present for who comes back after some days.
class UIMissingForNDaysPopup : public UIRewardPopupNew {
    REFLECTED(UIRewardPopupNew)

    int rewardDay = 0;            // so many days earn this present
    double absenceTotalDays = 0;  // that it really was

    void Init(int day);
    std::string PackName() const;

    void OpenWindow() override;
};

}  // namespace mainscreen
