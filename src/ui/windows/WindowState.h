#pragma once

namespace ui {

enum class WindowState { Open, Closed, CloseAnimation, OpenAnimation };

}  // namespace ui
