#pragma once

#include "engine/canvas/Graphic.h"

namespace engine {

// What lies behind a window: all that was drawn before, blurred and half covered in its colour.
//
//     behind: Backdrop, fill
class Backdrop : public Graphic {
    REFLECTED(Graphic)
    Backdrop();

    float radius = 8;  // in units

    void Paint(const Brush& brush) const override;
};

}  // namespace engine
