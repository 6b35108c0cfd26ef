#pragma once

#include "ui/windows/UIBaseWindow.h"

namespace ui {

// A window that needs no code of its own.
class UISimpleWindow : public UIBaseWindow {
    REFLECTED(UIBaseWindow)
};

}  // namespace ui
