#pragma once

namespace ui {

// Along which a bar grows. Files keep the numbers.
enum class Direction { Vertical, Horizontal };

}  // namespace ui
