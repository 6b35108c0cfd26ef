/*
 * Ties the window's two parts to the names "email" and "services".
 */
#include "sdk/screens/EmailOrFacebookWindow.h"

namespace sdk {

FIELDS(EmailOrFacebookWindow, FIELD_AS(_connectViaEmailButton, "email"),
       FIELD_AS(_authView, "services"))

}  // namespace sdk
