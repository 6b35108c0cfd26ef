#pragma once

#include <string>

#include "statistics/steps/PlayerStep.h"

namespace statistics {

// A step that the publisher's tracker, or the friends' network, wants to hear of. Which ones there
// are, OstrelTrackerSettings tells; the kinds stand in TrackerEventKinds.cpp.
class TrackerEvent : public PlayerStep {
    REFLECTED(PlayerStep)

    static constexpr int NoReason = -1;

    std::string eventName;      // by which the save remembers that it was told
    int reason = NoReason;      // its number for the tracker
    std::string fbToken;        // its name on the friends' network; empty: it isn't told there
    bool shouldBeSaved = true;  // told once in a player's life, not each time

    // From the start of the day `minDay` after the first start, for so many days; 0: always.
    int minDay = 0;
    int regDay = 0;

    bool IsReady(const Moment& now) const override;
};

}  // namespace statistics
