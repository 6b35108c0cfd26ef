#pragma once

#include "game/products/ShownSource.h"
#include "match3/boosters/BoosterType.h"

namespace game {

// One kind of booster.
class BoosterSource : public ShownSource {
    REFLECTED(ShownSource)

    match3::BoosterType BoosterType() const { return m_BoosterType; }

    void DoAction(int count) override;
    int GetProductBalance() const override;

private:
    match3::BoosterType m_BoosterType = match3::BoosterType::Lightning;
};

}  // namespace game
