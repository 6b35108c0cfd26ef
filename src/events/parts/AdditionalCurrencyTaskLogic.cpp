#include "events/parts/AdditionalCurrencyTaskLogic.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "events/CompositeEventItem.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace events {

using settings::LevelReward;

FIELDS(AdditionalCurrencyTaskLogic, currencyType, count, complexityCounts)

bool AdditionalCurrencyTaskLogic::IsActive() const {
    return std::ranges::none_of(EventItem->GetParts<IAdditionalCurrencyTaskLogic>(),
                                &IAdditionalCurrencyTaskLogic::IsCompleted);
}

int AdditionalCurrencyTaskLogic::Count() const {
    const settings::LevelBalance* level = match3::LevelLoadController::CurrLevelBalance();
    const int last = static_cast<int>(complexityCounts.size()) - 1;
    return last < 0 ? count : complexityCounts[std::clamp(level ? level->complexity : 0, 0, last)];
}

void AdditionalCurrencyTaskLogic::SendRewardsBeforeConvert(std::vector<LevelReward>& rewards) {
    if (IsActive() && Count() > 0) {
        LevelReward* paid = engine::FindIn(rewards, currencyType, &LevelReward::type);
        (paid ? *paid : rewards.emplace_back(currencyType, 0)).count += Count();
    }
    CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
}

// Won levels pay several times as much of a currency.
class MultipleCurrencyTaskLogic : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Coins;
    int coefficient = 2;

    void OnInit() override {}
    void SendRewardsAfterConvert(std::vector<LevelReward>& rewards) override {
        CoreTaskLogicEventPart::SendRewardsAfterConvert(rewards);
        if (LevelReward* paid = engine::FindIn(rewards, currencyType, &LevelReward::type)) {
            paid->count *= coefficient;
        }
    }
};

FIELDS(MultipleCurrencyTaskLogic, currencyType, coefficient)

}  // namespace events
