/*
 * Holds one set of grid settings and copies it into a grid or takes it from one. Both directions
 * run through the same private template, so they cover the same members.
 */
#pragma once

#include "engine/data/DataAsset.h"
#include "ui/toolkit/UIControlledGrid.h"

namespace ui {

// How a grid lays out its elements, as settings that several grids share.
class PresetUIControlledGrid : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    engine::Margins padding;
    ChildAlignment childAlignment = ChildAlignment::UpperLeft;
    engine::Vec2 cellSize{100, 100};
    engine::Vec2 spacing;
    Corner startCorner = Corner::UpperLeft;
    engine::Axis startAxis = engine::Axis::Horizontal;
    GridConstraint m_Constraint = GridConstraint::Flexible;
    int m_ConstraintCount = 2;
    bool m_resizeContainer = true;

    void SetValues(UIControlledGrid& grid) const { Copy(*this, grid); }
    void GetValues(const UIControlledGrid& grid) { Copy(grid, *this); }

private:
    // Works both ways because preset and grid name these members alike. A new setting needs a line
    // here as well as its field and its entry in FIELDS, or it stays behind when copied.
    template <class From, class To>
    static void Copy(const From& from, To& to) {
        to.padding = from.padding;
        to.childAlignment = from.childAlignment;
        to.cellSize = from.cellSize;
        to.spacing = from.spacing;
        to.startCorner = from.startCorner;
        to.startAxis = from.startAxis;
        to.m_Constraint = from.m_Constraint;
        to.m_ConstraintCount = from.m_ConstraintCount;
        to.m_resizeContainer = from.m_resizeContainer;
    }
};

}  // namespace ui
