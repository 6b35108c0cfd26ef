/*
 * Pairs a currency with an amount as one reflected value; by default it is zero Stars.
 */
#pragma once

#include <string>

#include "engine/data/Fields.h"
#include "game/settings/SoftCurrencyType.h"

namespace game {

struct Price {
    REFLECTED()
    SoftCurrencyType currencyType = SoftCurrencyType::Stars;
    int value = 0;

    std::string GetIcon() const;  // the currency's picture
};

}  // namespace game
