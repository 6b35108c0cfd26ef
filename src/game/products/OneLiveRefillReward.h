#pragma once

#include "game/products/LivesRefillReward.h"

namespace game {

// So many lives, never beyond the most.
class OneLiveRefillReward : public LivesRefillReward {
public:
    using LivesRefillReward::LivesRefillReward;

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override { return "oneliverefill"; }
};

}  // namespace game
