#pragma once

#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {
class Slot;
}

namespace tools {

// A mechanic that acts after each move, to copy from: the wind blows the pieces of the top row one
// cell further, and the first goes to the end.
class ExampleWind : public match3::LevelMiniLogic {
    REFLECTED(match3::LevelMiniLogic)

    void Initialize(const match3::FieldData& data) override;
    bool IsComplete() const override { return true; }  // no level waits for it

private:
    engine::Routine Blow();
};

}  // namespace tools
