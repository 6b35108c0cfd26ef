#pragma once

#include "engine/canvas/LayoutGroup.h"
#include "ui/toolkit/Corner.h"

namespace ui {

// One row of equal cells, which can have gaps between groups of them, or be bent like a hand of
// cards:
//
//     gifts: UIHorizontalGridLayout, cellSize 200 260, spacing 20 0, curveScale 900
class UIHorizontalGridLayout : public engine::LayoutGroup {
    REFLECTED(engine::LayoutGroup)

    Corner startCorner = Corner::UpperLeft;
    engine::Vec2 cellSize{100, 100};
    engine::Vec2 spacing;
    int constraintCount = 3;    // cells in a group
    float groupsSpace = 0;      // more room after each group
    float curveScale = 0;       // the radius of the arc; 0 is straight
    bool curveRotation = true;  // along the arc

    engine::LayoutWish Wish(engine::Axis axis) const override;
    void Place(engine::Axis axis) const override;

private:
    float RequiredSpace(engine::Axis axis, int cells) const;
    void PlaceOnArc(engine::RectTransform& cell, float top) const;
};

}  // namespace ui
