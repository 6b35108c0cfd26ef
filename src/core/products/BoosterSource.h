/*
 * Declares a source for boosters of a single type, which is a reflected field and stays Lightning
 * unless the data says otherwise. Giving and counting both refer to that type.
 */
#pragma once

#include "core/products/ShownSource.h"
#include "match3/hud/BoosterType.h"

namespace core {

// One kind of booster.
class BoosterSource : public ShownSource {
    REFLECTED(ShownSource)

    match3::BoosterType BoosterType() const { return m_BoosterType; }

    void DoAction(int count) override;
    int GetProductBalance() const override;

private:
    match3::BoosterType m_BoosterType = match3::BoosterType::Lightning;
};

}  // namespace core
