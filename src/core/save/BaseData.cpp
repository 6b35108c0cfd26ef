#include "core/save/BaseData.h"

namespace core {

FIELDS(BaseData)

}  // namespace core
