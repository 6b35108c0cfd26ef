#include "game/products/BoosterSource.h"

#include "game/Boosters.h"

namespace game {

FIELDS(BoosterSource, m_BoosterType)

void BoosterSource::DoAction(int count) {
    Boosters::Instance()->AddBooster(m_BoosterType, count);
}

int BoosterSource::GetProductBalance() const {
    return Boosters::Instance()->GetBoosterCount(m_BoosterType);
}

}  // namespace game
