#include "levelscreen/input/LockInputHandlerVisitor.h"

#include "engine/data/Fields.h"

namespace levelscreen {

FIELDS(LockInputHandlerVisitor)

}  // namespace levelscreen
