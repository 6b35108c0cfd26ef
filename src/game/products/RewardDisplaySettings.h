#pragma once

#include "engine/scene/Component.h"

namespace game {

// On one slot of a wheel of rewards.
class RewardDisplaySettings : public engine::Component {
    REFLECTED(engine::Component)
    bool isShowIcon = false;  // it has a picture of its own, in place of the reward's
};

}  // namespace game
