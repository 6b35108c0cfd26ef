#pragma once

#include "core/types/BaseData.h"

namespace journal {

// Which pieces of the day's picture are open, a bit for each.
class PuzzleData : public core::BaseData {
    REFLECTED(core::BaseData)

    int puzzlePieceFlags = 0;      // those that the player has seen open
    int puzzlePieceFlagsNext = 0;  // and all that are

    void Update() override;
};

}  // namespace journal
