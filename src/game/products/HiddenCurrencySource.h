#pragma once

#include "game/products/CurrencySource.h"

namespace game {

// A currency that players have only from the first gift on.
class HiddenCurrencySource : public CurrencySource {
    REFLECTED(CurrencySource)

    void DoAction(int count) override;
};

}  // namespace game
