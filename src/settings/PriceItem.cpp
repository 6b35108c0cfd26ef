#include "settings/PriceItem.h"

namespace settings {

FIELDS(PriceItem)

}  // namespace settings
