/*
 * Registers BaseInputController with no fields, so its flags are not listed.
 */
#include "park/camera/BaseInputController.h"

namespace park {

FIELDS(BaseInputController)

}  // namespace park
