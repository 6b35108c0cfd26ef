#include "tools/editor/toolbar/CreatorTool.h"

#include "engine/canvas/Image.h"
#include "engine/data/Assets.h"

namespace tools {

using engine::Template;

FIELDS(CreatorTool, tool)

static void Show(const engine::PictureName& picture, const char* part,
                 engine::SceneObject& parent) {
    const auto* layer = engine::Assets::Get<Template>(part);
    layer->Make(&parent).Need<engine::Image>().picture = picture;
}

void CreatorTool::ShowArt(const ToolArt& art, const engine::PictureName& badge,
                          engine::SceneObject& parent) {
    parent.DestroyChildren();
    for (const engine::PictureName& picture : art) {
        Show(picture, "workshop:parts/ToolArt", parent);
    }
    if (!badge.empty()) {
        Show(badge, "workshop:parts/ToolBadge", parent);
    }
}

engine::SceneObject& CreatorTool::MakeControl(engine::SceneObject& parent,
                                              const char* usual) const {
    return (tool ? tool.Get() : engine::Assets::Get<Template>(usual))->Make(&parent);
}

// A control that is ready and works by itself, as the panels for files do.
class PopupTool : public CreatorTool {
    REFLECTED(CreatorTool)

    void Init(engine::SceneObject& parent) override { tool->Make(&parent); }
};
FIELDS(PopupTool)

}  // namespace tools
