#include "game/products/InfinityLivesSource.h"

#include "game/Lives.h"

namespace game {

FIELDS(InfinityLivesSource)

void InfinityLivesSource::DoAction(int count) {
    Lives::Instance()->UseInfinityLives(count);
}

int InfinityLivesSource::GetProductBalance() const {
    return static_cast<int>(Lives::Instance()->GetInfinityLivesTimeLeft());
}

}  // namespace game
