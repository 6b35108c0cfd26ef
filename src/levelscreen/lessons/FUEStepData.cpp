#include "levelscreen/lessons/FUEStepData.h"

namespace levelscreen {

FIELDS(FUEBaseStepData, popupTextKey, popupShownPositions, popupAdditionalIcons, maskProperties,
       additionalItems)

}  // namespace levelscreen
