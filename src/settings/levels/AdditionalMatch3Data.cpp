/*
 * Registers the fields that hold progress on a level line.
 */
#include "settings/levels/AdditionalMatch3Data.h"

namespace settings {

FIELDS(AdditionalMatch3Data, type, key, level, fails)

}  // namespace settings
