#pragma once

#include "events/SpecialEventItem.h"

namespace events {

struct SEventWithGoldKey : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::vector<int> rewardedPlayerIds;
};

// Whoever buys the pass has something for each of the team. It remembers from whom it was taken.
class GoldKeyEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    void ReceiveRewardFromPlayer(int id);
    bool CheckOnRewardReceivedFromUser(int userId) const;

    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    std::vector<int> _playerIds;
};

}  // namespace events
