#pragma once

#include "engine/scene/SceneObject.h"
#include "match3/levels/files/LevelData.h"
#include "tools/editor/toolbar/CellTool.h"

namespace tools {

class CreatorSlot;

// A button of the palette. It stands for a tool of workshop/editor, so whatever can be painted in
// the other editor can be laid here.
class PaletteButton : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> art;

    void Init(CellTool& itsTool);
    const std::string& Tooltip() const { return tool->tooltip; }

    void SetAction();  // it was pressed
    void ActiveHover();
    void DisActiveHover();

    // Lays something into the cell. What is there already, and can't become more, goes. False when
    // nothing has changed; throws what the designer should read.
    bool DoAction(match3::LevelData& level, const CreatorSlot& cell);

private:
    engine::Ref<CellTool> tool;
};

}  // namespace tools
