#pragma once

#include <string>

#include "tools/editor/toolbar/CreatorTool.h"

namespace tools {

// A button with a picture.
class ClickTool : public CreatorTool {
    REFLECTED(CreatorTool)

    std::string tooltip;
    ToolArt art;

    void Init(engine::SceneObject& parent) override;
    virtual void OnSelect() = 0;  // its button was pressed
    virtual void ShowArt(engine::SceneObject& parent) const {
        CreatorTool::ShowArt(art, "", parent);
    }
    void ShowArt() const;  // on its button

    // Null before there is one.
    engine::SceneObject* Control() const { return control; }

private:
    engine::Ref<engine::SceneObject> control;
};

}  // namespace tools
