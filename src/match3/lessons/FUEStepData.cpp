/*
 * Lists the fields of a lesson step for reflection.
 */
#include "match3/lessons/FUEStepData.h"

namespace match3 {

FIELDS(FUEBaseStepData, popupTextKey, popupShownPositions, popupAdditionalIcons, maskProperties,
       additionalItems)

}  // namespace match3
