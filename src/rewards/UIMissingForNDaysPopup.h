#pragma once

#include "rewards/UIRewardPopupNew.h"

namespace rewards {

// A present for who comes back after some days.
class UIMissingForNDaysPopup : public UIRewardPopupNew {
    REFLECTED(UIRewardPopupNew)
    static constexpr const char* File = "MissingForNDaysPopup";

    int rewardDay = 0;            // so many days earn this present
    double absenceTotalDays = 0;  // that it really was

    // Whenever the park has been shown: a present for who has been away for days.
    static void CheckForReturnBonus();
    static void AddReturnBonus(int rewardDay, double absenceTotalDays);

    void Init(int day);
    std::string PackName() const;

    void OpenWindow() override;
};

}  // namespace rewards
