#include "core/settings/CurrencyPriceItem.h"

namespace core {

FIELDS(CurrencyPriceItem, _price)

}  // namespace core
