/*
 * Passes gifts and questions about the balance on to the GameController, which holds the number;
 * the source itself knows only the type.
 */
#include "core/products/BoosterSource.h"

#include "core/game/GameController.h"

namespace core {

FIELDS(BoosterSource, m_BoosterType)

void BoosterSource::DoAction(int count) {
    GameController::Instance()->AddBooster(m_BoosterType, count);
}

int BoosterSource::GetProductBalance() const {
    return GameController::Instance()->GetBoosterCount(m_BoosterType);
}

}  // namespace core
