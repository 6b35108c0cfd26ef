#include "events/kinds/GoldKeyEventItem.h"

#include <algorithm>

#include "engine/base/Log.h"

namespace events {

FIELDS(SEventWithGoldKey, rewardedPlayerIds)
FIELDS(GoldKeyEventItem)

void GoldKeyEventItem::ReceiveRewardFromPlayer(int id) {
    if (CheckOnRewardReceivedFromUser(id)) {
        engine::Log::Error("User can't receive twice the reward from user {0}", id);
    } else {
        _playerIds.push_back(id);
    }
}

bool GoldKeyEventItem::CheckOnRewardReceivedFromUser(int userId) const {
    return std::ranges::count(_playerIds, userId) > 0;
}

std::unique_ptr<EventData::SEvent> GoldKeyEventItem::CreateNewSaveData() const {
    return std::make_unique<SEventWithGoldKey>();
}

void GoldKeyEventItem::Load(const EventData::SEvent& record) {
    SpecialEventItem::Load(record);
    if (auto* own = dynamic_cast<const SEventWithGoldKey*>(&record)) {
        _playerIds = own->rewardedPlayerIds;
    }
}

void GoldKeyEventItem::Save(EventData::SEvent& record) const {
    SpecialEventItem::Save(record);
    if (auto* own = dynamic_cast<SEventWithGoldKey*>(&record)) {
        own->rewardedPlayerIds = _playerIds;
    }
}

}  // namespace events
