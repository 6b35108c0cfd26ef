#pragma once

#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"

// For what the file of a window may leave out.

namespace ui {

inline void SetActiveIfThere(engine::SceneObject* object, bool active) {
    if (object) {
        object->SetActive(active);
    }
}

inline void SetActiveIfThere(const engine::Refs<engine::SceneObject>& objects, bool active) {
    for (engine::SceneObject* object : objects) {
        object->SetActive(active);
    }
}

inline void SetTextIfThere(engine::Label* label, const std::string& text) {
    if (label) {
        label->SetText(text);
    }
}

}  // namespace ui
