#include "tools/editor/toolbar/ToolSelectionTool.h"

#include <algorithm>

#include "engine/canvas/Toggle.h"
#include "engine/data/Assets.h"
#include "engine/scene/RectTransform.h"
#include "tools/editor/toolbar/UIToolSelectionTool.h"

namespace tools {

using engine::Assets;

FIELDS(ToolSelectionTool, order, tooltip, art, tools)
FIELDS(UIToolSelectionTool, tab, page, artContainer, toolsContainer, onAnySelect)
METHODS(UIToolSelectionTool, Open)

void ToolSelectionTool::Init(engine::SceneObject& parent) {
    engine::SceneObject& control = MakeControl(parent, "workshop:parts/ToolGroup");
    control.SetName(tooltip);
    auto& made = control.Need<UIToolSelectionTool>();
    ShowArt(art, "", *made.artContainer);
    InitTools(*made.toolsContainer);
    for (const auto& child : made.toolsContainer->Children()) {
        if (auto* button = child->Get<engine::Button>()) {
            button->clicked.Add(&made, [&made] { made.onAnySelect(); });
        }
    }
}

void ToolSelectionTool::InitTools(engine::SceneObject& container) {
    for (const std::unique_ptr<CreatorTool>& one : tools) {
        one->Init(container);
    }
}

std::vector<ToolSelectionTool*> ToolSelectionTool::All() {
    static const std::string Bundle = "workshop";
    std::vector<ToolSelectionTool*> groups;
    for (const std::string& name : Assets::List(Bundle)) {
        const bool isGroup = name.starts_with("editor/") && name.find('/') == name.rfind('/');
        if (auto* group = isGroup ? Assets::Get<ToolSelectionTool>(Bundle + ":" + name) : nullptr) {
            groups.push_back(group);
        }
    }
    std::ranges::stable_sort(groups, {}, &ToolSelectionTool::order);
    return groups;
}

void UIToolSelectionTool::Open(bool on) {
    page->SetActive(on);
}

// The first one is open.
void UIToolSelectionTool::WhenStarted() {
    if (Object().SiblingIndex() == 0) {
        tab->Need<engine::Toggle>().SetOn(true);
    }
    engine::RectTransform& place = *tab->Rect();
    const float above = place.Size().y * static_cast<float>(Object().SiblingIndex());
    place.SetAnchoredPosition(place.AnchoredPosition() - engine::Vec2(0, above));
}

}  // namespace tools
