#include "core/types/Platform.h"

#include "engine/data/Fields.h"

namespace core {

NAMES(Platform, IPhone, Android, Linux)

}  // namespace core
