#pragma once

#include "core/products/LivesRefillReward.h"

namespace core {

// So many lives, never beyond the most.
class OneLiveRefillReward : public LivesRefillReward {
public:
    using LivesRefillReward::LivesRefillReward;

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override { return "oneliverefill"; }
};

}  // namespace core
