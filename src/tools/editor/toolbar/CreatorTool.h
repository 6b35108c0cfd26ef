#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"
#include "engine/scene/Template.h"

namespace tools {

// The pictures of a tool, the lowest first.
using ToolArt = std::vector<engine::PictureName>;

// Something in the tool bar of the level editor. It is data: a few lines of a file in
// workshop/editor, which is a group of them.
class CreatorTool : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    engine::Ref<engine::Template> tool;  // its control, where that isn't the usual one of its kind

    // Builds its control, behind those that are there.
    virtual void Init(engine::SceneObject& parent) = 0;

    // In place of what is there. The badge is small, in a corner; "" is none.
    static void ShowArt(const ToolArt& art, const engine::PictureName& badge,
                        engine::SceneObject& parent);

protected:
    engine::SceneObject& MakeControl(engine::SceneObject& parent, const char* usual) const;
};

}  // namespace tools
