#pragma once

#include "engine/data/Fields.h"
#include "engine/draw/PictureName.h"

namespace ui {

// The light that a tutorial lets fall on something: a hole in the dark, in the shape of a picture.
// Sizes are units of the canvas.
struct FUEMaskProperties {
    REFLECTED()

    bool isOn = false;
    engine::PictureName sprite = "shared:ui/light";  // its rim is called "-rim" behind that
    engine::Vec2 size;               // 0 0: as large as what it shows, with some room around
    engine::Vec2 slice{60, 60};      // so much of each end of the picture isn't stretched
    engine::Vec2 pivot{0.5f, 0.5f};  // this point of it lies on the middle of what it shows
    engine::Vec2 additionalScale;    // factors for its first and its last size; 0 0 is none
    bool flipXY = false;
    bool mirrorX = false;
    bool mirrorY = false;
    float opacity = 1;         // of the dark
    bool isClickable = false;  // a tap on the dark goes on
};

}  // namespace ui
