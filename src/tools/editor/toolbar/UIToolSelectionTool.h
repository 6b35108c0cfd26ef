#pragma once

#include "engine/base/Event.h"
#include "engine/scene/SceneObject.h"

namespace tools {

// A group in the tool bar: its tab, and the page of tools that this opens. It covers the whole bar;
// the tabs stand one below the other.
class UIToolSelectionTool : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> tab;
    engine::Ref<engine::SceneObject> page;
    engine::Ref<engine::SceneObject> artContainer;
    engine::Ref<engine::SceneObject> toolsContainer;
    engine::Event<> onAnySelect;  // one of its tools was pressed

    void Open(bool on);  // its page

    void WhenStarted() override;
};

}  // namespace tools
