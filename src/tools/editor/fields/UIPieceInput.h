#pragma once

#include <string>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/TextField.h"
#include "engine/scene/Component.h"
#include "match3/levels/files/LevelData.h"
#include "tools/editor/fields/EditedValue.h"

namespace tools {

// A row of the inspector for a kind of piece: its picture, and its name as goals have it. Its
// number can be written, too.
class UIPieceInput : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> label;
    engine::Ref<engine::TextField> input;
    engine::Ref<engine::Image> picture;

    void Init(const std::string& name, const EditedValue& edited);

    void OnEndEdit(std::string text);  // one that names no piece changes nothing

private:
    void ShowPiece();

    EditedValue value;
};

}  // namespace tools
