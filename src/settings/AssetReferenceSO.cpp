/*
 * Lists the one field of an asset reference for reflection.
 */
#include "settings/AssetReferenceSO.h"

namespace settings {

FIELDS(AssetReferenceSO, asset)

}  // namespace settings
