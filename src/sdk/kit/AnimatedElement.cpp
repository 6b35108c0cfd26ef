/*
 * Two components that turn plain calls into flags of an animator.
 */
#include "sdk/kit/AnimatedElement.h"

namespace sdk {

FIELDS(AnimatedElement)
FIELDS(LoaderView)

}  // namespace sdk
