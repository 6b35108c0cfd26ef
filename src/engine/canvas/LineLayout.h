#pragma once

#include "engine/canvas/LayoutGroup.h"

namespace engine {

// Elements one behind the other. When there is too little room, texts give way.
class LineLayout : public LayoutGroup {
    REFLECTED(LayoutGroup)

    float spacing = 0;
    bool stretch = false;  // all are as wide as the column, or as high as the row

    LayoutWish Wish(Axis axis) const override;
    void Place(Axis axis) const override;

protected:
    explicit LineLayout(Axis direction) : direction(direction) {}

    Axis direction;

private:
    void PlaceInLine() const;
};

// From left to right:
//
//     goals: HorizontalLayout spacing 24, size 760 120
class HorizontalLayout : public LineLayout {
    REFLECTED(LineLayout)
    HorizontalLayout() : LineLayout(Axis::Horizontal) {}
};

// From the top down.
class VerticalLayout : public LineLayout {
    REFLECTED(LineLayout)
    VerticalLayout() : LineLayout(Axis::Vertical) {}
};

// A row that becomes a column while the screen stands upright.
class FoldingLayout : public LineLayout {
    REFLECTED(LineLayout)
    FoldingLayout() : LineLayout(Axis::Horizontal) {}

    void WhenEnabled() override { EachStep(); }
    void EachStep() override;
};

}  // namespace engine
