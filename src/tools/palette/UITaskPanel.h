#pragma once

#include "engine/canvas/TextField.h"
#include "engine/scene/SceneObject.h"
#include "match3/levels/files/LevelData.h"

namespace tools {

// A number of the level in a text field, by its name in the level's data: "jam.chance".
class UILevelNumber : public engine::Component {
    REFLECTED(engine::Component)

    std::string field;
    bool needed = false;  // 0 says that nothing was decided yet

    int& In(match3::FieldData& level) const;
    engine::TextField& Input() const { return Object().Need<engine::TextField>(); }
};

// What the palette's window shows of the level as a whole: numbers that belong together. They are
// written when all of them can be read and none that is needed is 0; else the level keeps its own.
class UITaskPanel : public engine::Component {
    REFLECTED(engine::Component)

    virtual void SetFromField(match3::FieldData& level);
    virtual void SetToField(match3::FieldData& level);

protected:
    static std::optional<int> Typed(const engine::TextField& input);
};

}  // namespace tools
