#pragma once

#include <vector>

#include "match3/events/Handlers.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

// The player spreads the picnic blanket: a match that touches it covers all of its cells, and so
// does a power-up that comes from it or lands on it. The goal is to cover the whole board.
class PlaidMiniLogic : public LevelMiniLogic,
                       public ICollapseGroupEventHandler,
                       public IExplosionActivationEventHandler,
                       public IExplosionMapActivationEventHandler,
                       public IRocketFlightPathEventHandler {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override;
    bool IsComplete() const override;

    void OnCollapseGroup(const std::vector<Chip*>& chips) override;
    void OnExplosionActive(Slot* activationSlot, Slot* finalSlot) override;
    void OnExplosionMapActive(Slot* activationSlot, Slot* finalSlot,
                              const std::vector<Cell>& explosionMap) override;
    void OnRocketFly(int x, int y, Slot* target, MoveDirection direction) override;

    void WhenCreated() override;

private:
    static void SetTask(const FieldData& data);
    static void SetPlaidOnSlot(Slot* slot);
    static void SetPlaidOnSlotByExplosion(Slot* centre, const std::vector<Cell>& explosionMap);
};

}  // namespace match3
