#pragma once

#include <string>

#include "engine/input/Pointer.h"
#include "engine/scene/SceneObject.h"

namespace tools {

// Beside the button of a tool. Under the mouse it says what the tool does.
class UIClickTool : public engine::Component, public engine::TakesHover {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> artContainer;
    std::string tooltip;

    void WhenEntered(const engine::Pointer& pointer) override;
    void WhenLeft(const engine::Pointer& pointer) override;
};

}  // namespace tools
