#pragma once

#include "match3/board/Immovable.h"

namespace match3 {

// A basket: what can be collected is when it comes to rest there. The pieces see to that
// (CollectibleChip).
class Collector : public Immovable {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Collector;
};

}  // namespace match3
