#include "engine/scene/SceneObject.h"
#include "ui/toolkit/TabGroup.h"

namespace tools {

// Opens the first tab of its group.
class ExampleTabs : public engine::Component {
    REFLECTED(engine::Component)
    void WhenStarted() override {
        auto& group = Object().Need<ui::TabGroup>();
        group.Init();
        group.OpenTab(0);
    }
};

FIELDS(ExampleTabs)

}  // namespace tools
