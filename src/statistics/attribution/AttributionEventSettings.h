#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "statistics/attribution/AttributionEvent.h"

namespace statistics {

// By what the attribution kit knows this game, and what it wants to hear of.
class AttributionEventSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "AttributionEventSettings";

    std::string trackerKey;
    std::string iosAppId;
    std::string androidAppId;
    std::string amazonAppId;
    std::vector<std::unique_ptr<AttributionEvent>> events;
};

}  // namespace statistics
