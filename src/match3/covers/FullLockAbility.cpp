/*
 * Registers two cover types for reflection, neither listing any fields.
 */
#include "match3/covers/FullLockAbility.h"

namespace match3 {

FIELDS(Cover)
FIELDS(FullLockAbility)

}  // namespace match3
