#include "game/products/OneLiveRefillReward.h"

#include "game/Lives.h"

namespace game {

void OneLiveRefillReward::ReceiveReward() {
    Lives::Instance()->AddHearts(GetAmount());
}

}  // namespace game
