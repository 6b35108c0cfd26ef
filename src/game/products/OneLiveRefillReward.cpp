#include "game/products/OneLiveRefillReward.h"

#include "game/GameController.h"

namespace game {

void OneLiveRefillReward::ReceiveReward() {
    GameController::Instance()->AddHearts(GetAmount());
}

}  // namespace game
