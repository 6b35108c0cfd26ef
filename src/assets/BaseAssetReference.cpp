#include "assets/BaseAssetReference.h"

namespace assets {

FIELDS(BaseAssetReference)

}  // namespace assets
