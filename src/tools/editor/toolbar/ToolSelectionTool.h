#pragma once

#include <memory>
#include <string>
#include <vector>

#include "tools/editor/toolbar/CreatorTool.h"

namespace tools {

// A group of tools. Each file of workshop/editor is one, and that is all it takes to be in the tool
// bar.
class ToolSelectionTool : public CreatorTool {
    REFLECTED(CreatorTool)

    int order = 0;  // the lowest stands first
    std::string tooltip;
    ToolArt art;
    std::vector<std::unique_ptr<CreatorTool>> tools;

    void Init(engine::SceneObject& parent) override;
    void InitTools(engine::SceneObject& container);

    static std::vector<ToolSelectionTool*> All();  // in their order
};

}  // namespace tools
