#pragma once

#include <cstdlib>

namespace core {

struct FragmentSize {
    int Width = 0;
    int Height = 0;

    // One number for a shape and the same one turned: 3 x 5 and 5 x 3 are 802.
    int FragmentType() const { return (Width + Height) * 100 + std::abs(Width - Height); }
};

}  // namespace core
