#include "sdk/desk/BaseSupportListWindow.h"

namespace sdk {

FIELDS(BaseSupportListWindow, FIELD_AS(_list, "list"))

}  // namespace sdk
