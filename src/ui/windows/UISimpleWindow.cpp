#include "ui/windows/UISimpleWindow.h"

namespace ui {

FIELDS(UISimpleWindow)

}  // namespace ui
