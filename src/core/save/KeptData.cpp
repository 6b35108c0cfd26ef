#include "core/save/KeptData.h"

namespace core {

FIELDS(KeptData, json)

}  // namespace core
