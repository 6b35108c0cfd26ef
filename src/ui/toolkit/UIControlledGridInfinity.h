#pragma once

#include "engine/base/Event.h"
#include "ui/toolkit/UIControlledGrid.h"

namespace ui {

// A grid in one line that closes to a ring: cells that are scrolled out at one end come back at the
// other. An InfinityScroll moves it. The current cell lies at its left or upper edge, and half of
// the ring to either side.
class UIControlledGridInfinity : public UIControlledGrid {
    REFLECTED(UIControlledGrid)

    // The cell that has become the current one, from 0.
    engine::Event<int> onCurrentChange;

    void CalculateLayout() override;
    void SetOffset(engine::Vec2 offset);
    void SetCurrent(engine::Vec2 offset);

private:
    engine::Vec2 prev_offset;
    int current = 0;  // counts on beyond the last cell
};

}  // namespace ui
