/*
 * Registers asset as the one reflected field of AssetReferenceSO.
 */
#include "core/settings/AssetReferenceSO.h"

namespace core {

FIELDS(AssetReferenceSO, asset)

}  // namespace core
