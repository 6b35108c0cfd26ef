/*
 * Registers the component's two fields and its GetObject method for reflection.
 */
#include "startup/assets/AssetBundleObjectGetComponent.h"

namespace startup {

FIELDS(AssetBundleObjectGetComponent, asset, OnGet)
METHODS(AssetBundleObjectGetComponent, GetObject)

}  // namespace startup
