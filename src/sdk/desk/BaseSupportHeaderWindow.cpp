#include "sdk/desk/BaseSupportHeaderWindow.h"

namespace sdk {

FIELDS(BaseSupportHeaderWindow, FIELD_AS(_backButton, "back"), FIELD_AS(_title, "title"))

}  // namespace sdk
