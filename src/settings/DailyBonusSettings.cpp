/*
 * Lists the fields of the daily bonus settings for reflection, in the header's order.
 */
#include "settings/DailyBonusSettings.h"

namespace settings {

FIELDS(DailyBonusSettings, newDailyBonus, circleSize, minimalLevel, cutsceneName, offsetFixed,
       offset24, minOffsetDifference, oldDailyBonus, activateLocalBonusSystem)

}  // namespace settings
