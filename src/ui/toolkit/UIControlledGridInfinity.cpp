/*
 * Shifts the grid's cells by the change of the offset since the last call and wraps each along
 * startAxis to within half a ring of 0. CalculateLayout puts them back in their places, so
 * prev_offset starts from zero again. SetCurrent then turns the offset into a cell index.
 */
#include "ui/toolkit/UIControlledGridInfinity.h"

#include <cmath>

#include "engine/base/Maths.h"

namespace ui {

using engine::RectTransform;
using engine::Vec2;

FIELDS(UIControlledGridInfinity, onCurrentChange)
METHODS(UIControlledGridInfinity, SetOffset)

void UIControlledGridInfinity::CalculateLayout() {
    UIControlledGrid::CalculateLayout();
    prev_offset = {};
    SetOffset({});
}

// As often as needed: a jump may be longer than the ring.
static float Wrap(float place, float size) {
    if (std::abs(place) > size / 2 && size > 0) {
        // With a ring of 600, 950 becomes 950 - 600 * 2 = -250.
        place -= size * std::round(place / size);
    }
    return place;
}

void UIControlledGridInfinity::SetOffset(Vec2 offset) {
    // No endless loop: the base layout clears the flag before CalculateLayout comes back here.
    if (Dirty()) {
        CalculateLayout();
    }
    Vec2 moved = offset - prev_offset;
    prev_offset = offset;
    float size = Along(startAxis, cellSize + spacing) * Count();
    for (RectTransform* child : rectChildren) {
        if (child) {
            Vec2 place = child->AnchoredPosition() + moved;
            Along(startAxis, place) = Wrap(Along(startAxis, place), size);
            child->SetAnchoredPosition(place);
        }
    }
    SetCurrent(offset);
}

void UIControlledGridInfinity::SetCurrent(Vec2 offset) {
    float step = Along(startAxis, cellSize + spacing);
    if (Count() == 0 || step <= 0) {
        return;
    }
    int index = static_cast<int>(engine::RoundHalfEven(-Along(startAxis, offset) / step));
    if (index != current) {
        current = index;
        // % keeps the sign, so -1 of 6 cells becomes (-1 + 6) % 6 = 5.
        onCurrentChange((index % Count() + Count()) % Count());
    }
}

}  // namespace ui
