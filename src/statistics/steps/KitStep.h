#pragma once

#include "statistics/steps/PlayerStep.h"

namespace statistics {

// A step that the kit of another company hears of, under a name of its own.
class KitStep : public PlayerStep {
    REFLECTED(PlayerStep)

    std::string id;              // its name there; empty: it isn't told
    std::string saveId;          // by which the save remembers that it was told
    bool shouldBeSaved = false;  // once in a player's life, not each time

    bool IsNews() const {
        const bool isTold =
            shouldBeSaved && game::Saved<game::TrackerData>().IsEventTracked(saveId);
        return !id.empty() && !isTold;
    }
};

}  // namespace statistics
