/*
 * Lists the fields of the park's tutorials for reflection.
 */
#include "settings/FueMatch3Storage.h"

namespace settings {

FIELDS(FUEMatch3Condition, match3Type, match3Key, level)
FIELDS(FUEMatch3Data, quenue, name, conditions)
FIELDS(FueMatch3Storage, fues)

}  // namespace settings
