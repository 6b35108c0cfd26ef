#include "story/graph/spare/CallbackNode.h"

namespace story {

FIELDS(CallbackNode)

}  // namespace story
