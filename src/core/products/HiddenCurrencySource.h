#pragma once

#include "core/products/CurrencySource.h"

namespace core {

// A currency that players have only from the first gift on.
class HiddenCurrencySource : public CurrencySource {
    REFLECTED(CurrencySource)

    void DoAction(int count) override;
};

}  // namespace core
