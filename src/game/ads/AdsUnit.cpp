/*
 * Settles what a video at one placement pays. The reward is chosen when the video starts and kept
 * in CachedReward; completion gives and reports its products, failure only reports them. Both go
 * to the statistics through Report, which tells them apart by `end`.
 */
#include "game/ads/AdsUnit.h"

#include "analytics/AnalyticsConstants.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOAd.h"
#include "core/graph/Holds.h"
#include "game/LevelLines.h"
#include "game/products/Product.h"
#include "game/purchases/IAPHistory.h"

namespace game {

FIELDS(AdsUnit, id, placement, interval, rewardPack, conditions, movementSourceTypeId)

bool AdsUnit::IsAvailable() const {
    return core::AllHold(conditions);
}

void AdsUnit::OnVideoStarted(const AdvertisementProvider& provider) {
    BaseProductsPack* special = provider.GetOverridePack(placement);
    // The provider's own pack for this placement goes before the unit's. Completion then pays what
    // was chosen here, even if RewardPack would answer differently by that time.
    CachedReward = special ? special : RewardPack();
}

void AdsUnit::OnVideoCompleted(AdvertisementProvider&) {
    // Null when neither the provider nor the unit had a pack: then nothing is given or reported.
    if (!CachedReward) {
        return;
    }
    for (BaseProduct* product : CachedReward->GetBaseProducts()) {
        Give(*product);
        Report(*product, true);
    }
}

void AdsUnit::Give(BaseProduct& product) {
    product.Use();
    product.Track(analytics::AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD, placement);
}

void AdsUnit::OnVideoFailed() {
    if (CachedReward) {
        for (const BaseProduct* product : CachedReward->GetBaseProducts()) {
            Report(*product, false);
        }
    }
}

void AdsUnit::Report(const BaseProduct& base, bool wasWatched) const {
    // A BaseProduct that is no Product has no source to name, so it is reported with an empty
    // name, but with its count.
    const auto* product = dynamic_cast<const Product*>(&base);
    const std::string name = product ? product->Source()->ProductName() : "";
    analytics::AnalyticsController::Call(&analytics::IAdsHandler::Ad,
                                         {.target = name,
                                          .end = wasWatched,
                                          .rewardType = name,
                                          .rewardCount = base.Count(),
                                          .sourceTypeId = movementSourceTypeId,
                                          .isDepositor = IAPHistory::Saved().IsDepositor(),
                                          .levelId = LevelLines::Instance()->GetMatch3Level()});
}

}  // namespace game
