#include "assets/AssetBundleObject.h"

namespace assets {

FIELDS(AssetPlace, name, bundleName, bundlePath)
FIELDS(AssetBundleScene, scene, bundle)

}  // namespace assets
