#include "game/products/InfinityLivesSource.h"

#include "game/GameController.h"

namespace game {

FIELDS(InfinityLivesSource)

void InfinityLivesSource::DoAction(int count) {
    GameController::Instance()->UseInfinityLives(count);
}

int InfinityLivesSource::GetProductBalance() const {
    return static_cast<int>(GameController::Instance()->GetInfinityLivesTimeLeft());
}

}  // namespace game
