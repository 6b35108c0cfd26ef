#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A piece that is collected when it comes to rest in a cell with a basket. Explosions never remove
// it.
class CollectibleChip : public Chip {
    REFLECTED(Chip)

    CollectibleChip() { looksAround = true; }

    bool DoExplode(Interact::ExplosionInfo) override { return false; }  // a hammer isn't spent
    bool EachBoardStep() override;

protected:
    // Once.
    virtual void DoCollect() = 0;
    // It leaves the board, and that effect flies to its goal.
    void GoToGoal(std::string_view flight) { Leave(std::string(flight)).Start(); }

private:
    bool IsInBasket() const;
    engine::Routine Leave(std::string flight);

    bool _collecting = false;
};

}  // namespace match3
