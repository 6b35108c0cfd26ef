/*
 * Lists the saved fields of ABTestData and registers it as the save part abData.
 */
#include "game/settings/ABTestData.h"

#include "game/save/SavePart.h"

namespace game {

FIELDS(ABTestData, groupId, level, variant)

static const SavePart<ABTestData> abData("abData");

}  // namespace game
