#include "game/products/InfinityBoosterSource.h"

#include "game/Boosters.h"

namespace game {

FIELDS(InfinityBoosterSource, _boosterType)

void InfinityBoosterSource::DoAction(int count) {
    Boosters::Instance()->ActivateUnlimBooster(_boosterType, count);
}

int InfinityBoosterSource::GetProductBalance() const {
    return Boosters::Instance()->GetUnlimBoosterSecondsLeft(_boosterType);
}

}  // namespace game
