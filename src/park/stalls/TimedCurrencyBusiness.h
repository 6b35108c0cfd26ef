#pragma once

#include "park/stalls/TimedBusinessItem.h"

namespace park {

// Earns coins, or another currency, while nobody looks.
class TimedCurrencyBusiness : public TimedBusinessItem {
    REFLECTED(TimedBusinessItem)

    core::SoftCurrencyType incomeCurrencyType = core::SoftCurrencyType::Coins;
    std::vector<int> income;  // for each level

    void GetIncome();
    std::optional<core::SoftCurrencyType> Income() const override { return incomeCurrencyType; }

    void Action() override;
    std::string GetCloudInfo() override;
    std::string GetStoreText() const override { return std::to_string(ForLevel(income)); }
    void TakeWhatIsReady() override { GetIncome(); }
};

}  // namespace park
