/*
 * Stores one time for each placement and answers how long ago it was; SetTime overwrites an
 * existing entry, so the list grows only with new placements.
 */
#include "game/ads/AdvertisementData.h"

#include "core/util/SavedTime.h"
#include "engine/base/FindIn.h"
#include "game/save/SavePart.h"

namespace game {

FIELDS(AdvertisementData::SAdvertisement, placement, time)
FIELDS(AdvertisementData, showAskPopup, advertisements, s)

static const SavePart<AdvertisementData> adsData("adsData");

std::int64_t AdvertisementData::SecondsSince(const std::string& placement) {
    // Without an entry the time counts from 0, which makes the wait so long that an ordinary
    // interval has passed at once.
    std::int64_t never = 0;
    auto* last = engine::FindIn(advertisements, placement, &SAdvertisement::placement);
    return core::SavedTime::Since(last ? last->time : never);
}

void AdvertisementData::SetTime(const std::string& placement, std::int64_t time) {
    if (auto* last = engine::FindIn(advertisements, placement, &SAdvertisement::placement)) {
        last->time = time;
    } else {
        advertisements.push_back({placement, time});
    }
}

}  // namespace game
