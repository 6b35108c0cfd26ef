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

// A tab that is there or not, and no more.
class ExampleTab : public engine::Component, public ui::ITab {
    REFLECTED(engine::Component)
    void OpenTab() override { Object().SetActive(true); }
    void CloseTab() override { Object().SetActive(false); }
};

FIELDS(ExampleTabs)
FIELDS(ExampleTab, id)

}  // namespace tools
