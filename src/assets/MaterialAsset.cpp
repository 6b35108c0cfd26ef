#include "assets/MaterialAsset.h"

namespace assets {

FIELDS(MaterialAsset, material)

}  // namespace assets
