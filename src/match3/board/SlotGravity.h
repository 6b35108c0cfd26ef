#pragma once

#include "engine/scene/Component.h"

namespace match3 {

class Chip;
class Slot;

// Lets the piece of a cell fall: straight down, or down to one side where nothing would come from
// above. It only gives the piece another cell; the way there is the piece's own.
class SlotGravity : public engine::Component {
    REFLECTED(engine::Component)

    void GravityReaction();

    void WhenCreated() override;

private:
    bool MayLeave(const Chip& chip) const;
    bool Slide(Slot* target, bool wallsBetween);
    bool SlideLeft();
    bool SlideRight();
    bool MoveBottom(Slot* target);

    Slot* slot = nullptr;
    Chip* chip = nullptr;
};

}  // namespace match3
