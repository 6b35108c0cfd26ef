#pragma once

#include "engine/scene/Component.h"

namespace match3 {

class Slot;

// Cells that look like one thing together: a pond, honey, a blanket.
struct Area {
    using Test = bool (*)(const Slot&);

    // Lets the tiles of a cell draw a border wherever the neighbour isn't part of it.
    static void DrawBorders(const engine::Component& tile, const Slot& slot, Test isPart);

    // What grows comes over a new cell from a neighbour that has it already, once there is one. The
    // answer is "" until then, else the way it runs: Up, Down, Right or Left.
    static const char* GetRandomSide(const Slot& slot, Test isPart);
};

}  // namespace match3
