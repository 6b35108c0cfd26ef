#pragma once

#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

// After each move all belts of the board go one tile further.
class TransporterMiniLogic : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override;
    bool IsComplete() const override { return true; }  // no level waits for it

private:
    engine::Routine MoveBelts();
};

}  // namespace match3
