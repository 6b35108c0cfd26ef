/*
 * Lays elements in one row, one axis per call of Place. The horizontal pass sets x from the index;
 * the vertical pass gives all the same top, or follows the arc when curveScale isn't 0. PlaceOnArc
 * reads the cell's x, so the horizontal pass has to come first.
 */
#include "ui/toolkit/UIHorizontalGridLayout.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Maths.h"
#include "engine/scene/SceneObject.h"

namespace ui {

using engine::Axis;
using engine::RectTransform;

FIELDS(UIHorizontalGridLayout, startCorner, cellSize, spacing, constraintCount, groupsSpace,
       curveScale, curveRotation)

float UIHorizontalGridLayout::RequiredSpace(Axis axis, int cells) const {
    return axis == Axis::Horizontal ? cellSize.x * cells + spacing.x * (cells - 1) : cellSize.y;
}

engine::LayoutWish UIHorizontalGridLayout::Wish(Axis axis) const {
    return {padding.Sum(axis) + Along(axis, cellSize),
            RequiredSpace(axis, static_cast<int>(Elements().size()))};
}

void UIHorizontalGridLayout::Place(Axis axis) const {
    std::vector<RectTransform*> cells = Elements();
    int count = static_cast<int>(cells.size());
    float start = StartOf(axis, RequiredSpace(axis, count));
    for (int i = 0; i < count; ++i) {
        if (axis == Axis::Horizontal) {
            int column = IsRight(startCorner) ? count - 1 - i : i;
            // With groups of 3, the element at index 4 has one group before it. max prevents a
            // division by zero.
            int groupsBefore = groupsSpace > 0 ? i / std::max(constraintCount, 1) : 0;
            float x = start + (cellSize.x + spacing.x) * column + groupsSpace * groupsBefore;
            PlaceElement(*cells[i], axis, x, cellSize.x);
        } else if (curveScale == 0) {
            PlaceElement(*cells[i], axis, start, cellSize.y);
        } else {
            PlaceOnArc(*cells[i], start + spacing.y * (count - 1));
        }
    }
}

// The further from the middle, the lower.
void UIHorizontalGridLayout::PlaceOnArc(RectTransform& cell, float top) const {
    float x = cell.Object().Position().x;
    // Radius 900 and x 540 give 900 - sqrt(810000 - 291600) = 180. abs keeps the root real when x
    // lies beyond the radius.
    float drop = curveScale - std::sqrt(std::abs(curveScale * curveScale - x * x));
    PlaceElement(cell, Axis::Vertical, top + drop, cellSize.y);
    if (curveRotation) {
        // 540 / 900 = 0.6 gives about -37 degrees; clamp keeps the ratio within the range of an
        // arcsine.
        float turned = -engine::Asin(std::clamp(x / curveScale, -1.f, 1.f));
        cell.Object().SetAngles({0, 0, turned * engine::DegreesInRadian});
    }
}

}  // namespace ui
