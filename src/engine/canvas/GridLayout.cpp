/*
 * Works out a grid's columns and rows from its settings and the number of elements, then reports
 * its length or places the elements, one axis at a time. Both go through StepsAlong, so wish and
 * placement agree on the counts.
 */
#include "engine/canvas/GridLayout.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(GridLayout, columns, rows, cell, spacing)

int GridLayout::Columns(int elements) const {
    if (rows > 0) {
        // Rounded up: 5 elements in 2 rows need 3 columns. At least 1, as others divide by it.
        return std::max((elements + rows - 1) / rows, 1);
    }
    if (columns > 0 || cell.x <= 0) {
        return std::max(columns > 0 ? columns : elements, 1);
    }
    // A hair more room, or a grid that was made to fit could lose a column.
    float fitting = (Room(Axis::Horizontal) + spacing.x + 0.001f) / (cell.x + spacing.x);
    // Each column brings a gap but the last, hence the added spacing: 640 of room with cells of
    // 200 and gaps of 20 gives 660 / 220, 3 columns.
    return std::clamp(static_cast<int>(fitting), 1, std::max(elements, 1));
}

GridLayout::Steps GridLayout::StepsAlong(Axis axis, int elements) const {
    int columnCount = Columns(elements);
    if (axis == Axis::Horizontal) {
        return {columnCount, cell.x, spacing.x};
    }
    return {(elements + columnCount - 1) / columnCount, cell.y < 0 ? cell.x : cell.y,
            spacing.y < 0 ? spacing.x : spacing.y};
}

LayoutWish GridLayout::Wish(Axis axis) const {
    Steps steps = StepsAlong(axis, static_cast<int>(Elements().size()));
    float length = steps.Length() + padding.Sum(axis);
    return {length, length};
}

void GridLayout::Place(Axis axis) const {
    std::vector<RectTransform*> elements = Elements();
    Steps steps = StepsAlong(axis, static_cast<int>(elements.size()));
    // With a cell of 0 the length is only the gaps: 648 of room less two gaps of 24 leaves three
    // columns 200 each.
    if (steps.cell <= 0 && steps.count > 0) {
        steps.cell = (Room(axis) - steps.Length()) / steps.count;
    }
    float start = StartOf(axis, steps.Length());
    int columnCount = Columns(static_cast<int>(elements.size()));
    for (int i = 0; i < static_cast<int>(elements.size()); i++) {
        int step = axis == Axis::Horizontal ? i % columnCount : i / columnCount;
        PlaceElement(*elements[i], axis, start + (steps.cell + steps.gap) * step, steps.cell);
    }
}

}  // namespace engine
