/*
 * Hands the seconds of endless lives to the GameController and reads back the time left, converted
 * to the int that balances use.
 */
#include "core/products/InfinityLivesSource.h"

#include "core/game/GameController.h"

namespace core {

FIELDS(InfinityLivesSource)

void InfinityLivesSource::DoAction(int count) {
    GameController::Instance()->UseInfinityLives(count);
}

int InfinityLivesSource::GetProductBalance() const {
    return static_cast<int>(GameController::Instance()->GetInfinityLivesTimeLeft());
}

}  // namespace core
