#pragma once

namespace shop {

// The player rates the game in the store that it came from.
class StoreReview {
public:
    virtual ~StoreReview() = default;

    virtual void RequestInAppReview() = 0;  // has the store get ready, since that takes a while
    virtual void LaunchInAppReviewFlow() = 0;

    // A store that can ask inside the game. None on this machine; a build for phones sets it before
    // the game starts.
    static inline StoreReview* InApp = nullptr;

    static void Prepare();
    // Inside the game, where the settings want that and the store can; else on the game's page.
    static void Ask();
};

}  // namespace shop
