#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A plain fruit: what most of a board consists of.
class BerryChip : public Chip {
    REFLECTED(Chip)

    bool DoMatch(Interact::MatchInfo match) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override { return true; }
    void DestroyChip(Notify notify) override { Attack(notify); }

protected:
    // How it leaves the board.
    struct Leaving {
        std::string flight;  // the effect that flies to a goal
        std::string_view sound;
        std::string_view effect;  // when no goal wants it; "": none
    };
    virtual Leaving GetLeaving() const;

private:
    void Attack(Notify notify);
    engine::Routine Break();
};

}  // namespace match3
