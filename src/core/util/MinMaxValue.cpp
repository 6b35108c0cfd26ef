#include "core/util/MinMaxValue.h"

namespace core {

FIELDS(MinMaxValue, min, max)

}  // namespace core
