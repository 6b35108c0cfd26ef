#pragma once

namespace ui {

// Where elements lie when there is room left. Files keep the numbers.
enum class ChildAlignment {
    UpperLeft,
    UpperCentre,
    UpperRight,
    MiddleLeft,
    MiddleCentre,
    MiddleRight,
    LowerLeft,
    LowerCentre,
    LowerRight
};

}  // namespace ui
