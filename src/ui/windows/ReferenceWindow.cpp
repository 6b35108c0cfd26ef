#include "ui/windows/ReferenceWindow.h"

namespace ui {

FIELDS(ReferenceWindow)

}  // namespace ui
