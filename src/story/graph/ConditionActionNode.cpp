/*
 * Hands FIELDS the class alone, so ParentStage isn't listed there.
 */
#include "story/graph/ConditionActionNode.h"

namespace story {

FIELDS(ConditionActionNode)

}  // namespace story
