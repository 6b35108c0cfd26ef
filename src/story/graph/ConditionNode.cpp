#include "story/graph/ConditionNode.h"

namespace story {

FIELDS(ConditionNode)

}  // namespace story
