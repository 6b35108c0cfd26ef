#pragma once

#include "ui/toolkit/Corner.h"
#include "ui/toolkit/GridConstraint.h"
#include "ui/toolkit/UIControlledLayout.h"

namespace ui {

// Cells of one size, row after row or column after column:
//
//     prizes: UIControlledGrid, m_Constraint FixedColumnCount, m_ConstraintCount 3, cellSize 200
//     240
class UIControlledGrid : public UIControlledLayout {
    REFLECTED(UIControlledLayout)

    engine::Vec2 cellSize{100, 100};
    engine::Vec2 spacing;
    Corner startCorner = Corner::UpperLeft;
    engine::Axis startAxis = engine::Axis::Horizontal;  // the next element lies along it
    GridConstraint m_Constraint = GridConstraint::Flexible;
    int m_ConstraintCount = 2;
    // Its rectangle grows with the elements, unless both columns and rows are flexible.
    bool m_resizeContainer = true;

    void CalculateLayout() override;

private:
    struct Cells {
        int columns;
        int rows;
    };
    Cells CountCells() const;
    int CellsThatFit(engine::Axis axis) const;
    float LengthOf(int cells, engine::Axis axis) const;
    void Resize();
    void PlaceChildren(Cells cells);
};

}  // namespace ui
