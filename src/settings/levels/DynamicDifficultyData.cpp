/*
 * Registers the saved fields about attempts at the last levels.
 */
#include "settings/levels/DynamicDifficultyData.h"

namespace settings {

FIELDS(DynamicDifficultyAttempts, a, d)
FIELDS(DynamicDifficultyData, start, attempts, forceHardMode)

}  // namespace settings
