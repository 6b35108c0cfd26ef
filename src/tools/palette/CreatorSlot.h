#pragma once

#include "engine/input/Pointer.h"
#include "tools/editor/overlay/SlotOverlay.h"

namespace tools {

// A cell of the level that is drawn, also where the board has none. A click does to it what was
// chosen in the palette.
class CreatorSlot : public engine::Component, public engine::TakesClick {
    REFLECTED(engine::Component)

    int x = 0;
    int y = 0;  // from the bottom

    engine::Ref<SlotOverlay> overlay;

    void Show(match3::FieldData& level);

    void WhenClicked(const engine::Pointer& pointer) override;
};

}  // namespace tools
