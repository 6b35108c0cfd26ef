#include "core/types/BaseData.h"

namespace core {

FIELDS(BaseData)

}  // namespace core
