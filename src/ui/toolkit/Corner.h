#pragma once

namespace ui {

// Where the first element of a row or a grid lies. Files keep the numbers.
enum class Corner { UpperLeft, UpperRight, LowerLeft, LowerRight };

inline bool IsRight(Corner corner) {
    return corner == Corner::UpperRight || corner == Corner::LowerRight;
}
inline bool IsLower(Corner corner) {
    return corner == Corner::LowerLeft || corner == Corner::LowerRight;
}

}  // namespace ui
