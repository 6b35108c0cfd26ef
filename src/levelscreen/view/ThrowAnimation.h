#pragma once

#include "levelscreen/view/BoardFlyAnimation.h"

namespace levelscreen {

// Flies from one cell to another, straight or in an arc.
class ThrowAnimation : public BoardFlyAnimation {
    REFLECTED(BoardFlyAnimation)

    float height = 0;     // of the arc, in units of the board; 0: straight
    float lookAhead = 0;  // above 0 it turns its right side to where it flies, its feet down
    engine::Ease ease = engine::Ease::Linear;
    float startSize = 0.3f;  // from which it grows to its own

protected:
    float Speed() const override { return 1; }
    void Build(engine::Sequence& flight, engine::Vec3 position, float seconds) override;
};

}  // namespace levelscreen
