/*
 * Lists the single field of AssetReferenceSO, `asset`, for reflection.
 */
#include "game/settings/AssetReferenceSO.h"

namespace game {

FIELDS(AssetReferenceSO, asset)

}  // namespace game
