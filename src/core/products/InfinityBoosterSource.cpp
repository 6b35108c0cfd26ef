/*
 * Starts unlimited use of a booster through the GameController. The balance is the seconds left,
 * not a number of boosters.
 */
#include "core/products/InfinityBoosterSource.h"

#include "core/game/GameController.h"

namespace core {

FIELDS(InfinityBoosterSource, _boosterType)

void InfinityBoosterSource::DoAction(int count) {
    GameController::Instance()->ActivateUnlimBooster(_boosterType, count);
}

int InfinityBoosterSource::GetProductBalance() const {
    return GameController::Instance()->GetUnlimBoosterSecondsLeft(_boosterType);
}

}  // namespace core
