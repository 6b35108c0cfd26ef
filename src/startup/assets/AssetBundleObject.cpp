/*
 * Registers the fields of AssetPlace and AssetBundleScene for reflection.
 */
#include "startup/assets/AssetBundleObject.h"

namespace startup {

FIELDS(AssetPlace, name, bundleName, bundlePath)
FIELDS(AssetBundleScene, scene, bundle)

}  // namespace startup
