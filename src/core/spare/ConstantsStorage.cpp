/*
 * Registers the three lists of named values as reflected fields.
 */
#include "core/spare/ConstantsStorage.h"

namespace core {

FIELDS(ConstantsStorage, intValues, floatValues, stringValues)

}  // namespace core
