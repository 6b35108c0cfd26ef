#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace ui {

// An animated thing of the park that others find by its name: a fountain, a gate.
// Awaits CharacterAnimatorController: AnimController and MovementController, those on its object,
// are fields here.
class AnimationObject : public engine::Component {
    REFLECTED(engine::Component)
    std::string ObjectName;

    void WhenCreated() override { Register(); }
    void WhenStarted() override { Register(); }  // the game may be made later in the same scene

private:
    void Register();

    bool m_Inited = false;
};

}  // namespace ui
