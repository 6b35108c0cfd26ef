#pragma once

#include <vector>

#include "engine/text/TextLayout.h"

namespace sdk {

// Some words of a text, in the units of its layout.
struct TextSpan {
    int from = 0;
    int to = 0;  // the unit after its last one

    struct Part {
        int first = 0;  // unit
        float left = 0;
        float right = 0;
    };
    // One for each line on which it stands, without the blanks at the line's end.
    std::vector<Part> Parts(const engine::TextLayout& layout) const;
};

}  // namespace sdk
