#pragma once

#include "match3/board/Immovable.h"
#include "match3/events/Handlers.h"

namespace match3 {

// A part of the picnic blanket that spreads over the board and stays.
class PlaidAbility : public Immovable, public IDestroyWallEventHandler {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Plaid;

    // Draws its borders, and unrolls once from a neighbour that has the blanket already.
    void UpdatePlaidBorder();

    void OnDestroyWall(Slot* wallSlot) override;

    void WhenCreated() override;
    void WhenStarted() override { UpdatePlaidBorder(); }

private:
    bool init = false;
};

}  // namespace match3
