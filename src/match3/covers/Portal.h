#pragma once

#include "match3/board/Immovable.h"
#include "match3/board/Slot.h"

namespace match3 {

// One end of a pair: what rests in the input end comes out of the other, as soon as that is free.
class Portal : public Immovable {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Portal;

    // `id` is the pair's number, less than 0 at the input end.
    bool isInput = false;
    engine::Ref<Portal> Connected;

    Slot* GetConnectedSlot() const { return Connected ? Connected->slot.Get() : nullptr; }

    // Finds its other end.
    void Initialize() override;
    void WhenStarted() override { Initialize(); }
    void WhenEnabled() override;

private:
    engine::Routine MainRoutine();
    bool CanTeleport() const;
    void TeleportChip();
    void PlayTeleportEffect() const;
};

}  // namespace match3
