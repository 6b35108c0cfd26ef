#include "game/ads/AdvertisementProvider.h"

#include "engine/base/FindIn.h"
#include "game/ads/AdvertisementManager.h"

namespace game {

FIELDS(AdvertisementRewardItem, placement, rewardPack)
FIELDS(AdvertisementProvider, id, prior, overridePacks)
FIELDS(NetworkAds, appAndroidKey, appIOSKey)
FIELDS(MediationAds)

BaseProductsPack* AdvertisementProvider::GetOverridePack(const std::string& placement) const {
    auto* item = engine::FindIn(overridePacks, placement, &AdvertisementRewardItem::placement);
    return item ? item->rewardPack.Get() : nullptr;
}

void NetworkAds::Init() {
    if (VideoNetwork* network = Network()) {
        network->Initialize(appAndroidKey, "");  // Awaits KorvaneId: the id of its CurrentAccount.
    }
}

bool NetworkAds::IsReady(const std::string& placement) const {
    const VideoNetwork* network = Network();
    return network && network->IsReady(placement);
}

// One that is closed too early is told as well: the game is silent until it hears of the end.
void NetworkAds::Show(const std::string& placement) {
    AdvertisementManager::Instance()->VideoStarted(*this, placement);
    Network()->Show(placement,
                    [self = engine::Ref(this)](const std::string& shown, VideoNetwork::End end) {
                        AdvertisementManager* manager = AdvertisementManager::Instance();
                        if (!self || !manager) {
                            return;
                        }
                        switch (end) {
                            case VideoNetwork::End::Watched:
                                return manager->VideoCompleted(*self, shown);
                            case VideoNetwork::End::Dismissed:
                                return manager->VideoSkipped(*self, shown);
                            case VideoNetwork::End::Failed:
                                return manager->VideoFailed(*self, shown);
                        }
                    });
}

}  // namespace game
