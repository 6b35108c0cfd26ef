#pragma once

#include <vector>

#include "engine/scene/SceneObject.h"

namespace ui {

// Shows one of several objects: a step that lies ahead, is reached or is passed.
class UIStateElement : public engine::Component {
    REFLECTED(engine::Component)

    int startState = 0;
    engine::Refs<engine::SceneObject> states;

    // One that isn't there is ignored.
    virtual void SetState(int state);

    void WhenRead() override;

private:
    int m_currentState = 0;
};

}  // namespace ui
