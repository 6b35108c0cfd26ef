/*
 * Makes the _onValueChanged field of TextWithEvent known as "changed".
 */
#include "sdk/spare/TextWithEvent.h"

namespace sdk {

FIELDS(TextWithEvent, FIELD_AS(_onValueChanged, "changed"))

}  // namespace sdk
