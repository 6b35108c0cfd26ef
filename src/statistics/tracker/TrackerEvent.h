#pragma once

#include <string>

#include "core/graph/Node.h"
#include "game/save/TrackerData.h"

namespace park {
class BusinessItem;
}  // namespace park

namespace statistics {

// A step of a player's life that the publisher's tracker, or the friends' network, wants to hear
// of. Which ones there are, OstrelTrackerSettings tells; the kinds stand in TrackerEventKinds.cpp.
class TrackerEvent : public core::Node {
    REFLECTED(core::Node)

    static constexpr int NoReason = -1;

    std::string eventName;      // by which the save remembers that it was told
    int reason = NoReason;      // its number for the tracker
    std::string fbToken;        // its name on the friends' network; empty: it isn't told there
    bool shouldBeSaved = true;  // told once in a player's life, not each time

    // From the start of the day `minDay` after the first start, for so many days; 0: always.
    int minDay = 0;
    int regDay = 0;

    // After what a kind is looked at.
    enum class Occasion {
        Start,
        NewDay,  // at the same moment, but after all of those
        Registration,
        StallUsed,
        LevelWon,
        Purchase,
        VideoWatched,
        TutorialCompleted,
        SocialLogin,
        BankOpened
    };
    virtual Occasion When() const = 0;

    struct Moment {
        const game::STracker& player;
        const park::BusinessItem* business = nullptr;  // the stall that was used
    };
    bool IsReady(const Moment& now) const;

protected:
    virtual bool Holds(const Moment& now) const = 0;
};

}  // namespace statistics
