#pragma once

#include <string>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// Of a button and of what is written on it. Green goes on, orange is the other answer, blue gives
// or shares.
inline void SetButtonColour(engine::SceneObject& button, const std::string& colour) {
    button.Need<engine::Image>().picture = "shared:ui/button-" + colour;
    for (engine::Label* words : button.FindAll<engine::Label>(engine::Inactive::Include)) {
        words->SetStyle("shared:button-" + colour);
    }
}

}  // namespace ui
