#pragma once

#include <vector>

#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

class WaterNomadChip;

// After each move the whales that are up grow smaller or dive, and others come up, as many as the
// goal still needs.
class WhaleKillerMiniLogic : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override;
    bool IsComplete() const override;

private:
    engine::Routine SetAllWhaleKillers();
    static int CountStillWanted();
    int DrawColour();

    int amount = 0;                     // that may be up
    std::vector<int> whaleKillerColor;  // of those that have just dived
};

}  // namespace match3
