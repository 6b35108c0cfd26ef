#pragma once

#include <vector>

#include "engine/canvas/Fill.h"
#include "ui/widgets/Direction.h"

namespace ui {

// What lies between two parts of a bar's length, from 0 to 1.
inline std::vector<engine::Quad> CutBar(std::vector<engine::Quad> whole, engine::Rect area,
                                        Direction direction, float from, float to) {
    using engine::FillFrom;
    bool across = direction == Direction::Horizontal;
    auto method = across ? engine::FillMethod::Horizontal : engine::FillMethod::Vertical;
    CutToFill(whole, area, to, method);
    CutToFill(whole, area, 1 - from, method, across ? FillFrom::Right : FillFrom::Top);
    return whole;
}

}  // namespace ui
