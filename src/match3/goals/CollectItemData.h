#pragma once

#include <string>

#include "engine/scene/SceneObject.h"

namespace match3 {

// Something that may count for a goal, and how it flies there.
struct CollectItemData {
    int id = 0;  // as goals count, a ChipType
    engine::Ref<engine::SceneObject> item;
    engine::Vec3 bornPos;    // in the world
    float upScale = 0;       // how large a part of a photo arrives; others fly as an effect
    std::string prefabName;  // the effect that flies
    bool simple = false;     // counts at once
};

}  // namespace match3
