#pragma once

#include <ranges>
#include <string>

#include "core/graph/Node.h"
#include "game/save/SavePart.h"
#include "game/save/TrackerData.h"

namespace park {
class BusinessItem;
}  // namespace park

namespace statistics {

// A step of a player's life that somebody outside wants to hear of: the publisher's tracker, the
// friends' network, or who has brought the player here. Each of them has a list of steps in its
// settings, and a class for each kind. Kinds that several of them know stand in StepKinds.h.
class PlayerStep : public core::Node {
    REFLECTED(core::Node)

    // After what a kind is looked at.
    enum class Occasion {
        Start,
        NewDay,  // at the same moment, but after all of those
        LastSession,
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
        Occasion occasion;
        const park::BusinessItem* business = nullptr;  // the stall that was used
        std::string openType;                          // how the bank was come to: "auto_open"
        int seconds = 0;                               // that the last session was long
        const game::STracker& player = game::Saved<game::TrackerData>().adjustStats;
    };
    virtual bool IsReady(const Moment& now) const { return When() == now.occasion && Holds(now); }

protected:
    virtual bool Holds(const Moment& now) const = 0;
};

// Those of a list that this moment has brought.
template <class Steps>
auto ReadySteps(const Steps& steps, const PlayerStep::Moment& now) {
    return steps | std::views::filter([now](const auto& step) { return step->IsReady(now); });
}

}  // namespace statistics
