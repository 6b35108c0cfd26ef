#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "game/ads/AdvertisementProvider.h"

namespace game {

// What is paid for a video at one place of the game, to whom, and how often.
class AdsUnit : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    std::string id;
    std::string placement;
    int interval = 0;  // seconds from one video to the next
    engine::Ref<BaseProductsPack> rewardPack;
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;  // all of them
    std::string movementSourceTypeId;                              // for statistics

    bool IsAvailable() const;

    virtual BaseProductsPack* RewardPack() const { return rewardPack; }
    virtual void OnVideoStarted(const AdvertisementProvider& provider);
    virtual void OnVideoCompleted(AdvertisementProvider& provider);
    virtual void OnVideoFailed();

    void Report(const BaseProduct& product, bool wasWatched) const;

protected:
    virtual void Give(BaseProduct& product);

    engine::Ref<BaseProductsPack> CachedReward;  // chosen when the video began
};

}  // namespace game
