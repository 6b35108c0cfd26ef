#pragma once

#include "engine/input/Pointer.h"
#include "engine/scene/Component.h"
#include "tools/editor/overlay/SlotOverlay.h"

namespace tools::NewCreator {

// A cell of the grid that lies over the board in the level editor.
class CreatorSlot : public engine::Component, public engine::TakesPress, public engine::TakesHover {
    REFLECTED(engine::Component)

    engine::Ref<SlotOverlay> overlay;
    int x = 0;
    int y = 0;  // the level's line: the top one is 0

    void Init(int column, int line);

    void WhenPressed(const engine::Pointer& pointer) override;
    void WhenEntered(const engine::Pointer& pointer) override;
};

}  // namespace tools::NewCreator
