#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A piece that a match of its own colour beside it, or any explosion, collects.
class ColorReactingChip : public Chip {
    REFLECTED(Chip)

    int targetReactionColor = -1;

    using Chip::Collect;
    bool Collect();  // false when it is on its way already

    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int nearId) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

protected:
    // Its picture is the colour's in that file of settings.
    void TakeColour(int colour, std::string_view pictures);
    // The effect that flies to its goal: its name up to the colour.
    virtual std::string_view FlightPrefix() const = 0;

private:
    engine::Routine Leave();

    bool _destroyed = false;
};

}  // namespace match3
