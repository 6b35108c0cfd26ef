#pragma once

#include "engine/canvas/Label.h"
#include "engine/canvas/Photo.h"
#include "engine/scene/Template.h"

namespace tools {

// A level on a LevelSheet: its board, and below that its number, moves and goals.
class LevelCard : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Photo> board;
    engine::Ref<engine::Label> number;
    engine::Ref<engine::Label> moves;  // or seconds
    engine::Ref<engine::SceneObject> goals;
    engine::Ref<engine::Template> goal;

    // The level that is open. Its board is there when the next frame has been drawn.
    void ShowOpenLevel();
};

}  // namespace tools
