#pragma once

#include <vector>

#include "engine/scene/SceneObject.h"

namespace ui {

// Shows one of several objects, another one each time it is switched on.
class RandomObject : public engine::Component {
    REFLECTED(engine::Component)
    bool autoStart = true;
    engine::Refs<engine::SceneObject> objects;

    virtual void SetRandom();
    virtual void HideAll();

    void WhenEnabled() override;
};

}  // namespace ui
