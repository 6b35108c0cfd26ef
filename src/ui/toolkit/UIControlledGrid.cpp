/*
 * Lays elements out in cells of one size. CalculateLayout counts columns and rows, stores the size
 * they need, lets Resize fit the rectangle to it, and only then places the elements. With a
 * flexible constraint the count comes from the rectangle; otherwise the rectangle may follow the
 * count.
 */
#include "ui/toolkit/UIControlledGrid.h"

#include <algorithm>
#include <cmath>

namespace ui {

using engine::Axis;
using engine::Edge;

NAMES(Corner, UpperLeft, UpperRight, LowerLeft, LowerRight)
NAMES(GridConstraint, Flexible, FixedColumnCount, FixedRowCount)
FIELDS(UIControlledGrid, cellSize, spacing, startCorner, startAxis, m_Constraint, m_ConstraintCount,
       m_resizeContainer)

static int LinesFor(int cells, int inLine) {
    // Rounds up, so a line that is only begun counts whole: 7 cells at 3 in a line give (7 + 2) /
    // 3 = 3. inLine must not be 0.
    return (cells + inLine - 1) / inLine;
}

void UIControlledGrid::CalculateLayout() {
    UIControlledLayout::CalculateLayout();
    Cells cells = CountCells();
    bool flexible = m_Constraint == GridConstraint::Flexible;
    // Flexible asks for a width of one column, but for the rows that follow from the columns that
    // fit now.
    int columns = flexible ? 1 : cells.columns;
    int rows = flexible ? LinesFor(Count(), cells.columns) : cells.rows;
    SetLayoutInputForAxis(LengthOf(columns, Axis::Horizontal) + padding.Sum(Axis::Horizontal),
                          Axis::Horizontal);
    SetLayoutInputForAxis(LengthOf(rows, Axis::Vertical) + padding.Sum(Axis::Vertical),
                          Axis::Vertical);
    Resize();  // before the cells: they are aligned in it
    PlaceChildren(cells);
}

UIControlledGrid::Cells UIControlledGrid::CountCells() const {
    int fixed = std::max(m_ConstraintCount, 1);
    switch (m_Constraint) {
        case GridConstraint::FixedColumnCount:
            return {fixed, LinesFor(Count(), fixed)};
        case GridConstraint::FixedRowCount:
            return {LinesFor(Count(), fixed), fixed};
        default:
            return {CellsThatFit(Axis::Horizontal), CellsThatFit(Axis::Vertical)};
    }
}

int UIControlledGrid::CellsThatFit(Axis axis) const {
    constexpr float Tolerance = 0.001f;
    float gap = Along(axis, spacing);
    float step = Along(axis, cellSize) + gap;
    // Guards the division below: cells without extent all fit.
    if (step <= 0) {
        return std::max(Count(), 1);
    }
    // n cells have only n - 1 gaps, so one gap is added to the room: 320 with cells of 100 and
    // gaps of 10 gives 330 / 110 = 3. The tolerance keeps rounding from losing the last cell.
    float room = Along(axis, Rect().Size()) - padding.Sum(axis) + gap + Tolerance;
    return std::max(static_cast<int>(std::floor(room / step)), 1);
}

float UIControlledGrid::LengthOf(int cells, Axis axis) const {
    int gaps = std::max(cells - 1, 0);
    return Along(axis, cellSize) * cells + Along(axis, spacing) * gaps;
}

void UIControlledGrid::Resize() {
    // A flexible grid takes its count from this size, so resizing would feed back into the count.
    if (m_resizeContainer && m_Constraint != GridConstraint::Flexible) {
        bool byRows = m_Constraint == GridConstraint::FixedRowCount;
        Axis growing = byRows ? Axis::Horizontal : Axis::Vertical;
        Rect().SetSize(growing, GetTotalSize(growing));
    }
}

void UIControlledGrid::PlaceChildren(Cells cells) {
    bool inRows = startAxis == Axis::Horizontal;
    int inLine = inRows ? cells.columns : cells.rows;
    int lines = LinesFor(Count(), inLine);
    // Only cells in use are aligned: 2 elements in a grid of 3 columns are centred as 2.
    int columns = std::min(cells.columns, inRows ? Count() : lines);
    int rows = std::min(cells.rows, inRows ? lines : Count());
    engine::Vec2 start{GetStartOffset(Axis::Horizontal, LengthOf(columns, Axis::Horizontal)),
                       GetStartOffset(Axis::Vertical, LengthOf(rows, Axis::Vertical))};
    for (int i = 0; i < Count(); ++i) {
        int column = inRows ? i % inLine : i / inLine;
        int row = inRows ? i / inLine : i % inLine;
        // From the right or from below, the index is mirrored: of 3 columns, 0 becomes 2.
        column = IsRight(startCorner) ? columns - 1 - column : column;
        row = IsLower(startCorner) ? rows - 1 - row : row;
        // An empty reference still uses up its cell.
        if (engine::RectTransform* child = rectChildren[i]) {
            engine::Vec2 step = cellSize + spacing;
            child->Pin(Edge::Left, start.x + step.x * column, cellSize.x);
            child->Pin(Edge::Top, start.y + step.y * row, cellSize.y);
        }
    }
}

}  // namespace ui
