#include "events/referrals/ReferralsData.h"

#include <algorithm>

#include "game/save/SavePart.h"

namespace events {

FIELDS(ReferralsData::ReferralsItemData, id, lvl, taken)
FIELDS(ReferralsData, referrals)

static const game::SavePart<ReferralsData> referralsData("referralsData");

ReferralsData::ReferralsItemData& ReferralsData::Of(const std::string& id) {
    const auto known = std::ranges::find(referrals, id, &ReferralsItemData::id);
    return known == referrals.end() ? referrals.emplace_back(ReferralsItemData{.id = id}) : *known;
}

}  // namespace events
