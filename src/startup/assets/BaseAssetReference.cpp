/*
 * Registers BaseAssetReference for reflection, with no fields listed.
 */
#include "startup/assets/BaseAssetReference.h"

namespace startup {

FIELDS(BaseAssetReference)

}  // namespace startup
