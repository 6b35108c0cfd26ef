#pragma once

#include "match3/board/Immovable.h"
#include "match3/board/Slot.h"

namespace match3 {

// One end of a pair: what rests in the input end comes out of the other.
class Portal : public Immovable {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Portal;

    bool isInput = false;
    engine::Ref<Portal> Connected;

    Slot* GetConnectedSlot() const { return Connected ? Connected->slot.Get() : nullptr; }
};

}  // namespace match3
