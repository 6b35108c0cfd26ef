#include "core/util/Environment.h"

#include "engine/data/Fields.h"

namespace core {

NAMES(Environment, Development, Production, Office)

}  // namespace core
