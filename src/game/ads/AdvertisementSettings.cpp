#include "game/ads/AdvertisementSettings.h"

namespace game {

FIELDS(AdvertisementSettings, adsProviders, adsUnits)

AdsUnit* AdvertisementSettings::GetUnit(const std::string& placement) const {
    for (const auto& unit : adsUnits) {
        if (unit->placement == placement) {
            return unit.get();
        }
    }
    return nullptr;
}

AdvertisementProvider* AdvertisementSettings::GetProviderWithHighestPrior(
    const std::string& placement) const {
    AdvertisementProvider* best = nullptr;
    for (const auto& provider : adsProviders) {
        if (provider->prior > (best ? best->prior : -1) && provider->IsReady(placement)) {
            best = provider.get();
        }
    }
    return best;
}

}  // namespace game
