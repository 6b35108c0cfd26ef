/*
 * Registers the material field of MaterialAsset for reflection.
 */
#include "startup/assets/MaterialAsset.h"

namespace startup {

FIELDS(MaterialAsset, material)

}  // namespace startup
