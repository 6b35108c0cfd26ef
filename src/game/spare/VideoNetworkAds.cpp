#include "game/ads/AdvertisementManager.h"
#include "game/ads/AdvertisementProvider.h"

namespace game {

// Holds the place of a network that isn't there yet: it never has a video, and would pay at once.
class VideoNetworkAds : public AdvertisementProvider {
    REFLECTED(AdvertisementProvider)

    void Show(const std::string& placement) override {
        AdvertisementManager& manager = *AdvertisementManager::Instance();
        manager.VideoCompleted(*this, placement, manager.VideoStarted(*this, placement));
    }
    bool IsReady(const std::string&) const override { return false; }
};

FIELDS(VideoNetworkAds)

}  // namespace game
