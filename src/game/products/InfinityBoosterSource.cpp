#include "game/products/InfinityBoosterSource.h"

#include "game/GameController.h"

namespace game {

FIELDS(InfinityBoosterSource, _boosterType)

void InfinityBoosterSource::DoAction(int count) {
    GameController::Instance()->ActivateUnlimBooster(_boosterType, count);
}

int InfinityBoosterSource::GetProductBalance() const {
    return GameController::Instance()->GetUnlimBoosterSecondsLeft(_boosterType);
}

}  // namespace game
