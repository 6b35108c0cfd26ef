#pragma once

#include "core/types/BoosterType.h"
#include "game/products/ShownSource.h"

namespace game {

// One kind of booster.
class BoosterSource : public ShownSource {
    REFLECTED(ShownSource)

    core::BoosterType BoosterType() const { return m_BoosterType; }

    void DoAction(int count) override;
    int GetProductBalance() const override;

private:
    core::BoosterType m_BoosterType = core::BoosterType::Lightning;
};

}  // namespace game
