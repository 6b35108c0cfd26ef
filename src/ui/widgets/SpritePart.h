#pragma once

#include <string>

#include "engine/data/Fields.h"

namespace ui {

// A stretch of a bar with a picture of its own.
struct SpritePart {
    REFLECTED()
    std::string sprite;
    float fillAmount = 0;  // where it ends, from 0 to 1
};

}  // namespace ui
