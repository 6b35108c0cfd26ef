#pragma once

#include "engine/canvas/Image.h"

namespace ui {

// Stops every touch but those in a hole: what lies behind that can be used.
class CutOutImage : public engine::Image {
    REFLECTED(engine::Image)

    void SetTargetRect(engine::Rect rect) { borderRect = rect; }  // in its own units

    bool IsHit(engine::Vec2 place) const override { return !borderRect.Contains(place); }

private:
    engine::Rect borderRect;
};

}  // namespace ui
