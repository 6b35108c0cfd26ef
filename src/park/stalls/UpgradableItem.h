#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "core/types/Match3Type.h"
#include "settings/Price.h"

namespace park {

// A step forward that is earned by winning levels of one line: a stall becomes better, an animal
// learns something.
struct UpgradableItem {
    REFLECTED()

    using Notice = std::function<void()>;

    int currentProgress = 0;
    int progress = 0;  // how much is needed
    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3TypeKey;

    bool IsComplete() const { return currentProgress >= progress; }

    // When a step is complete these do nothing, and nobody is told.
    void PlayLevel(const Notice& onPlay) const;
    void TryIncreaseProgressByLevelComplete(core::Match3Type type, const std::string& key,
                                            const Notice& onLevel = nullptr);
    // The level that is next on the line is skipped for it.
    void TryIncreaseProgressByBuy(const settings::Price& price, const Notice& onBuy = nullptr);
};

// ... with the scene in which that happens, and what must be so before it is offered.
struct UpgradableItemWithConditions {
    REFLECTED()

    std::string cutsceneObjectName;
    UpgradableItem upgrade;
    std::vector<settings::Price> prices;
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;

    bool IsReady() const;
};

struct UpgradableItemWithPrice {
    REFLECTED()

    UpgradableItem upgrade;
    std::vector<settings::Price> prices;
};

}  // namespace park
