#include "assets/spare/AssetBundleObjectGetComponent.h"

namespace assets {

FIELDS(AssetBundleObjectGetComponent, asset, OnGet)
METHODS(AssetBundleObjectGetComponent, GetObject)

}  // namespace assets
