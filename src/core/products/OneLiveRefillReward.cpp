/*
 * Gives the reward by adding its amount to the GameController's hearts.
 */
#include "core/products/OneLiveRefillReward.h"

#include "core/game/GameController.h"

namespace core {

void OneLiveRefillReward::ReceiveReward() {
    GameController::Instance()->AddHearts(GetAmount());
}

}  // namespace core
