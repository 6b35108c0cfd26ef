#pragma once

#include <functional>

#include "game/ads/AdsUnit.h"

namespace game {

class AdvertisementSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:AdvertisementSettings";

    std::vector<std::unique_ptr<AdvertisementProvider>> adsProviders;
    std::vector<std::unique_ptr<AdsUnit>> adsUnits;  // one for each placement

    AdsUnit* GetUnit(const std::string& placement) const;  // null when there is none
    // Null when none has a video for it.
    AdvertisementProvider* GetProviderWithHighestPrior(const std::string& placement) const;
};

}  // namespace game
