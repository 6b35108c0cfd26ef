#pragma once

#include "engine/scene/Component.h"

namespace match3 {

class Board;

// A barrier between two neighbouring cells: nothing is swapped across it and nothing slides past.
class Wall : public engine::Component {
    REFLECTED(engine::Component)

    // An upright one stands at the right of this cell, a lying one (h) above it.
    int x = 0;
    int y = 0;
    bool h = false;

    // Tells the two cells; without both of them the wall goes.
    void Initialize();

    // Where another wall joins its end.
    void SetTopNode(bool enable);  // of a lying one the right end
    void SetBottomNode(bool enable);

    void WhenCreated() override;
    void WhenDestroyed() override;

private:
    engine::Ref<Board> board;
};

}  // namespace match3
