#include "core/graph/ConditionNode.h"

namespace core {

FIELDS(ConditionNode)

}  // namespace core
