#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A cup with a lid. A match beside it or an explosion opens it; it stays until all cups on the
// board are open, then they go together.
class CoffeCup : public Chip {
    REFLECTED(Chip)

    bool IsOpen() const { return _state == CoffeeCupState::Opened; }

    bool DoMatchNear(int) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    enum class CoffeeCupState { Closed = 0, Openning = 1, Opened = 2 };

    engine::Routine Open();
    static void TryDestroyCoffeCups();
    engine::Routine Leave();

    CoffeeCupState _state = CoffeeCupState::Closed;
};

}  // namespace match3
