#pragma once

#include <vector>

#include "park/stalls/BusinessItem.h"

namespace park {

// Can be used so many times a day.
class DailyBusinessItem : public BusinessItem {
    REFLECTED(BusinessItem)

    int maxCount = 1;

    int Day = 0;      // of the month, on which it was last counted
    int Counter = 0;  // how often it was used since then

    bool Ready() override;  // begins to count anew on another day
};

class DailyCurrencyBusiness : public DailyBusinessItem {
    REFLECTED(DailyBusinessItem)

    core::SoftCurrencyType incomeCurrencyType = core::SoftCurrencyType::Coins;
    std::vector<int> income;  // for each level

    void GetIncome();
    std::optional<core::SoftCurrencyType> Income() const override { return incomeCurrencyType; }

    void Action() override;
    std::string GetCloudInfo() override;
};

// What the player may do each day isn't settled yet.
class DailyActionBusiness : public DailyBusinessItem {
    REFLECTED(DailyBusinessItem)

    std::string GetCloudInfo() override { return ""; }
};

class RouletteDailyActionBusiness : public DailyActionBusiness {
    REFLECTED(DailyActionBusiness)

    std::string GetCloudInfo() override;
};

}  // namespace park
