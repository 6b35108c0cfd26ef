/*
 * Lists the saved fields of ABTestEventData and registers it as the save part abEventData.
 */
#include "game/settings/ABTestEventData.h"

#include "game/save/SavePart.h"

namespace game {

FIELDS(ABTestEventData, id, ids)

static const SavePart<ABTestEventData> abEventData("abEventData");

}  // namespace game
