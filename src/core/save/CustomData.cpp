#include "core/save/CustomData.h"

namespace core {

FIELDS(CustomData, s)

}  // namespace core
