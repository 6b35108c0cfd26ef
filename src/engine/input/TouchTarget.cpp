#include "engine/input/TouchTarget.h"

namespace engine {

FIELDS(TouchTarget)

}  // namespace engine
