#pragma once

#include <functional>

namespace ui {

// Files keep the numbers.
enum class SnapType { Top, Center, Bottom };

// What a ScrollRectController is to bring into view.
struct ScrollParameters {
    int TargetIndex = 0;  // among the children of the content
    bool Instant = false;
    SnapType SnapTo = SnapType::Center;  // the others can't be done
    std::function<void()> OnComplete;
};

}  // namespace ui
