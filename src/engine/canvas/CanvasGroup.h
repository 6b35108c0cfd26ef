#pragma once

#include "engine/scene/Component.h"

namespace engine {

// Fades and locks everything below it.
class CanvasGroup : public Component {
    REFLECTED(Component)

    float alpha = 1;
    bool interactable = true;  // buttons below can be pressed
    bool touchable = true;     // touches stop at what is below
    bool ignoreParents = false;

    // What the groups of an object and of all above it come to.
    struct Sum {
        float alpha = 1;
        bool interactable = true;
        bool touchable = true;
    };
    static Sum Above(const SceneObject& object);
};

}  // namespace engine
