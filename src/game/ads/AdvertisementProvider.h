#pragma once

#include <string>
#include <vector>

#include "core/graph/Node.h"
#include "game/ads/VideoNetwork.h"
#include "game/products/BaseProductsPack.h"

namespace sdk {
class Account;
}

namespace game {

// What a provider gives for a video in place of what its unit gives.
struct AdvertisementRewardItem {
    REFLECTED()
    std::string placement;
    engine::Ref<BaseProductsPack> rewardPack;
};

// Shows videos, and tells the AdvertisementManager what became of them. The base has none to show.
class AdvertisementProvider : public core::Node {
    REFLECTED(core::Node)

    std::string id;
    int prior = 0;  // the highest that has a video shows it; below 0 never
    std::vector<AdvertisementRewardItem> overridePacks;

    virtual void Init() {}
    virtual void Show(const std::string& /*placement*/) {}
    virtual void Cache(const std::string& /*placement*/) {}
    virtual bool IsReady(const std::string& /*placement*/) const { return true; }
    virtual BaseProductsPack* GetOverridePack(const std::string& placement) const;
};

// By way of somebody's network.
class NetworkAds : public AdvertisementProvider {
    REFLECTED(AdvertisementProvider)

    std::string appAndroidKey;
    std::string appIOSKey;

    void Init() override;
    void Show(const std::string& placement) override;
    bool IsReady(const std::string& placement) const override;

protected:
    virtual const char* NetworkName() const = 0;
    virtual std::string UserId(const sdk::Account& account) const;  // by which it knows the player
    VideoNetwork* Network() const { return VideoNetwork::Named(NetworkName()); }

private:
    void Tell(const std::string& placement, int video, VideoNetwork::End end);
};

// Chooses among many who would show one.
class MediationAds : public NetworkAds {
    REFLECTED(NetworkAds)

protected:
    const char* NetworkName() const override { return "Mediation"; }
    std::string UserId(const sdk::Account& account) const override;
};

}  // namespace game
