#include "core/util/PoolManager.h"

namespace core {

FIELDS(PoolManager)

}  // namespace core
