#pragma once

#include "engine/scene/Component.h"

namespace match3 {

class Chip;

// What lies on a cell and is no ability.
class ChipBehaviour : public engine::Component {
    REFLECTED(engine::Component)

    virtual int Priority() const { return 0; }
    virtual Chip* GetChip() const = 0;
};

}  // namespace match3
