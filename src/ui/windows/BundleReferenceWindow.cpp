#include "ui/windows/BundleReferenceWindow.h"

namespace ui {

FIELDS(BundleReferenceWindow, asset)

}  // namespace ui
