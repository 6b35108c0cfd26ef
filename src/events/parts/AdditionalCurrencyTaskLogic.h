#pragma once

#include "core/types/SoftCurrencyType.h"
#include "events/parts/CoreTaskLogicEventPart.h"

namespace events {

// What the player collects a currency for. When it is complete, levels pay no more of it.
class IAdditionalCurrencyTaskLogic {
public:
    virtual ~IAdditionalCurrencyTaskLogic() = default;
    virtual bool IsCompleted() const = 0;
};

// Each won level also pays so much of a currency.
class AdditionalCurrencyTaskLogic : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Coins;
    int count = 10;
    std::vector<int> complexityCounts;  // in place of that: for each complexity of a level, from 0

    void OnInit() override {}
    bool IsActive() const override;
    virtual int Count() const;
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override;
};

}  // namespace events
