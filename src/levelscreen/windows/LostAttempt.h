#pragma once

#include <functional>

namespace levelscreen {

// An attempt at a level that ends without being won, whichever window ends it.
struct LostAttempt {
    // Counts it for the level. Then the rules decide how it goes on, an event's before all others.
    static void GiveUp(std::function<void()> tryAgain, std::function<void()> leave);

    // Costs a life, or what an event takes in its place, takes the board away, and says once that
    // the level was lost.
    enum class Left { No, Yes };  // the player wanted to leave, in statistics
    static void End(Left left);
    static void EndForLeaves(Left left);

    // With lives left, the window for another try; else back to the park, where somebody who has no
    // boosters either sees an offer. Whether it was the first.
    static bool OfferAnother();
    static void OpenTryAgain();
};

}  // namespace levelscreen
