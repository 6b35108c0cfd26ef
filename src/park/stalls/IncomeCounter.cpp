#include "park/stalls/IncomeCounter.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/Purse.h"
#include "park/stalls/BuildManager.h"

namespace park {

FIELDS(IncomeCounter)

using core::SoftCurrencyType;

static constexpr float SecondsEach = 0.05f;
static constexpr float SecondsOnTheirWay = 0.7f;  // the first coins fly so long

void IncomeCounter::Count(SoftCurrencyType type, int amount) {
    uncounted[type] += amount;
    auto countTo = [this, type, left = amount](int stillLeft) mutable {
        uncounted[type] -= left - stillLeft;
        left = stillLeft;
        Show(type);
    };
    engine::Tween::Value(this, amount, 0, static_cast<float>(amount) * SecondsEach, countTo)
        .SetDelay(SecondsOnTheirWay)
        .OnComplete(this, [type, amount] {
            game::Purse& purse = *game::Purse::Instance();
            int now = purse.GetCurrency(type);
            purse.InvokeCurrencyChanged(type, {std::max(now - amount, 0), now});
        });
}

bool IncomeCounter::IsCounting() {
    BuildManager* manager = BuildManager::Instance();
    const auto* counter = manager ? manager->Object().Get<IncomeCounter>() : nullptr;
    return counter && std::ranges::any_of(counter->uncounted,
                                          [](const auto& entry) { return entry.second > 0; });
}

// Nothing has changed: that is only told at the end, and heard.
void IncomeCounter::Show(SoftCurrencyType type) const {
    game::Purse& purse = *game::Purse::Instance();
    // The player may have spent it already.
    int shown = std::max(purse.GetCurrency(type) - uncounted.at(type), 0);
    purse.InvokeCurrencyChanged(type, {shown, shown});
}

}  // namespace park
