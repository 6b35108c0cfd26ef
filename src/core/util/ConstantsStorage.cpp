#include "core/util/ConstantsStorage.h"

namespace core {

FIELDS(ConstantsStorage, intValues, floatValues, stringValues)

}  // namespace core
