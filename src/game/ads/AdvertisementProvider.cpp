#include "game/ads/AdvertisementProvider.h"

#include <memory>
#include <optional>

#include "core/util/InvokeHelper.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "game/ads/AdvertisementManager.h"
#include "sdk/account/KorvaneId.h"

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
        const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
        network->Initialize(appAndroidKey, account ? UserId(*account) : "");
    }
}

std::string NetworkAds::UserId(const sdk::Account& account) const {
    return std::to_string(account.Id());
}

std::string MediationAds::UserId(const sdk::Account& account) const {
    return engine::Format("{0},{1}", account.Id(), account.InternalUserId());
}

bool NetworkAds::IsReady(const std::string& placement) const {
    const VideoNetwork* network = Network();
    return network && network->IsReady(placement);
}

// The game is silent until it hears of the end, so it gives up a network that says nothing. One who
// has watched all the same is paid even then.
void NetworkAds::Show(const std::string& placement) {
    constexpr float LongestVideo = 60;  // in seconds
    const int video = AdvertisementManager::Instance()->VideoStarted(*this, placement);
    auto heardOf = std::make_shared<std::optional<VideoNetwork::End>>();
    auto tell = [self = engine::Ref(this), heardOf, video](const std::string& shown,
                                                           VideoNetwork::End end) {
        const bool isNews = !*heardOf || (*heardOf != end && end == VideoNetwork::End::Watched);
        if (self && isNews) {
            *heardOf = end;
            self->Tell(shown, video, end);
        }
    };
    Network()->Show(placement, tell);
    core::InvokeHelper::Invoke([tell, placement] { tell(placement, VideoNetwork::End::Failed); },
                               LongestVideo);
}

// One that is closed too early is told as well.
void NetworkAds::Tell(const std::string& placement, int video, VideoNetwork::End end) {
    AdvertisementManager* manager = AdvertisementManager::Instance();
    if (!manager) {
        return;
    }
    switch (end) {
        case VideoNetwork::End::Watched:
            return manager->VideoCompleted(*this, placement, video);
        case VideoNetwork::End::Dismissed:
            return manager->VideoSkipped(*this, placement, video);
        case VideoNetwork::End::Failed:
            return manager->VideoFailed(*this, placement, video);
    }
}

}  // namespace game
