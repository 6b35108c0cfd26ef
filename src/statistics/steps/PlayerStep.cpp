/*
 * Lists the fields of PlayerStep, which has none, and KitStep.
 */
#include "statistics/steps/PlayerStep.h"

#include "statistics/steps/KitStep.h"

namespace statistics {

FIELDS(PlayerStep)
FIELDS(KitStep, id, saveId, shouldBeSaved)

}  // namespace statistics
