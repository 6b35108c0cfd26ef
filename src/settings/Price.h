/*
 * An amount of one soft currency, zero stars unless set, that can look up its picture.
 */
#pragma once

#include <string>

#include "core/types/SoftCurrencyType.h"
#include "engine/data/Fields.h"

namespace settings {

struct Price {
    REFLECTED()
    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Stars;
    int value = 0;

    std::string GetIcon() const;  // the currency's picture
};

}  // namespace settings
