#pragma once

#include "engine/scene/SceneObject.h"

namespace ui {

class DestroyObjectByTimer : public engine::Component {
    REFLECTED(engine::Component)

    void DestroyObject(float time);  // seconds from now
};

}  // namespace ui
