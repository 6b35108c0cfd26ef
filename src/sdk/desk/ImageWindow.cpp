#include "sdk/desk/ImageWindow.h"

namespace sdk {

FIELDS(ImageWindow, FIELD_AS(_imagesScrollHelper, "images"))

}  // namespace sdk
