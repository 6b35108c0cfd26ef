/*
 * Pairs a currency with an amount; a price nobody has filled in is 0 Stars.
 */
#pragma once

#include <string>

#include "core/settings/SoftCurrencyType.h"
#include "engine/data/Fields.h"

namespace core {

struct Price {
    REFLECTED()
    SoftCurrencyType currencyType = SoftCurrencyType::Stars;
    int value = 0;

    std::string GetIcon() const;  // the currency's picture
};

}  // namespace core
