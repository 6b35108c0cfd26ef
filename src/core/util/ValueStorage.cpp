#include "core/util/ValueStorage.h"

namespace core {

FIELDS(IntValue, k, v)
FIELDS(StringValue, k, v)
FIELDS(IntAliasValue, a)
FIELDS(StringAliasValue, a)
FIELDS(ValueStorage, intValues, stringValues)

}  // namespace core
