#include "tools/editor/toolbar/ClickTool.h"

#include "engine/canvas/Button.h"
#include "tools/editor/toolbar/UIClickTool.h"

namespace tools {

FIELDS(ClickTool, tooltip, art)

void ClickTool::Init(engine::SceneObject& parent) {
    control = &MakeControl(parent, "workshop:parts/ClickTool");
    control->SetName(tooltip);
    auto& made = control->Need<UIClickTool>();
    made.tooltip = tooltip;
    control->Need<engine::Button>().clicked.Add(this, &ClickTool::OnSelect);
    ShowArt();
}

void ClickTool::ShowArt() const {
    ShowArt(*control->Need<UIClickTool>().artContainer);
}

}  // namespace tools
