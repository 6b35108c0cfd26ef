#include "game/products/BoosterSource.h"

#include "game/GameController.h"

namespace game {

FIELDS(BoosterSource, m_BoosterType)

void BoosterSource::DoAction(int count) {
    GameController::Instance()->AddBooster(m_BoosterType, count);
}

int BoosterSource::GetProductBalance() const {
    return GameController::Instance()->GetBoosterCount(m_BoosterType);
}

}  // namespace game
