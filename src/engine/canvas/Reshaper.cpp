#include "engine/canvas/Reshaper.h"

namespace engine {

FIELDS(Reshaper)

}  // namespace engine
