#pragma once

#include <string>

#include "core/types/SoftCurrencyType.h"

namespace shop {

// What a text says of a currency: "ReceiveCurrencyPopup.Receive.{0}". One that has no text of its
// own has that of events.
std::string TextOf(const char* key, core::SoftCurrencyType currency);

std::string PictureOf(core::SoftCurrencyType currency);

}  // namespace shop
