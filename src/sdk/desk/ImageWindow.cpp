#include "sdk/desk/ImageWindow.h"

namespace sdk {

FIELDS(ImageWindow, FIELD_AS(_imagesScrollHelper, "images"))

void ImageWindow::WhenCreated() {
    _imagesScrollHelper->clicked.Add(this, &ImageWindow::Close);
}

}  // namespace sdk
