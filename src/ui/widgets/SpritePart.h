#pragma once

#include "engine/data/Fields.h"
#include "engine/draw/PictureName.h"

namespace ui {

// A stretch of a bar with a picture of its own.
struct SpritePart {
    REFLECTED()
    engine::PictureName sprite;
    float fillAmount = 0;  // where it ends, from 0 to 1
};

}  // namespace ui
