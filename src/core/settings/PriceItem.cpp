#include "core/settings/PriceItem.h"

namespace core {

FIELDS(PriceItem)

}  // namespace core
