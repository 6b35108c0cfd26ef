#pragma once

#include <algorithm>

#include "engine/canvas/LayoutGroup.h"

namespace engine {

// Elements in cells of one size, row by row:
//
//     boosters: GridLayout 3, cell 0 200, spacing 24
class GridLayout : public LayoutGroup {
    REFLECTED(LayoutGroup)

    int columns = 0;  // 0: as many as there is room for
    int rows = 0;     // in place of columns: as many as so many rows need
    // Below 0, the second number is like the first.
    Vec2 cell{100, -1};  // 0: the columns, or the rows, share the room
    Vec2 spacing{0, -1};

    LayoutWish Wish(Axis axis) const override;
    void Place(Axis axis) const override;

private:
    // One direction of it.
    struct Steps {
        int count = 0;
        float cell = 0;
        float gap = 0;

        float Length() const { return cell * count + gap * std::max(count - 1, 0); }
    };
    int Columns(int elements) const;
    Steps StepsAlong(Axis axis, int elements) const;
};

}  // namespace engine
