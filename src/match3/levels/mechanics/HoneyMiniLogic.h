#pragma once

#include <vector>

#include "match3/events/Handlers.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

// Honey grows: after each move that has taken none of it away it runs over one more cell.
class HoneyMiniLogic : public LevelMiniLogic, public IHoneyEventHandler {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override;
    void ResetAll() override;
    bool IsComplete() const override { return true; }  // its goal decides

    void OnHoneyDestroy(HoneyAbility& honey, Interact::Explosion explosion) override;

    void WhenCreated() override;

private:
    void MakeGoal() const;
    void MovesChanged(int before, int now);
    engine::Routine Spread();
    // One that borders on several cells with honey is there several times.
    static std::vector<Slot*> FindFreeNeighbours();
    void Cover(Slot& slot) const;

    bool _plague = false;  // what grows has to be cleared too
    int movesThatHit = 0;  // and for which honey hasn't had its turn yet
    int lastHit = 0;       // the number of the move that hit it last
    int lastMove = 0;      // moves that were left when honey last had its turn
};

}  // namespace match3
