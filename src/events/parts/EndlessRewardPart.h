#pragma once

#include "events/parts/RewardPart.h"

namespace events {

// Gifts that go on when the list is over: by their number alone, from 0.
class EndlessRewardPart : public RewardPart {
    REFLECTED(RewardPart)

    int LastSavedReward() const { return allSavedRewards.empty() ? 0 : allSavedRewards.back(); }

    void ReceivedReward(int index) override;
    bool IsReceived(int index) const override;
    void SetReceived(int count);  // the first ones, and no other
    void Load(const EventData::SEvent& record) override { allSavedRewards = record.rewards; }
    void Save(EventData::SEvent& record) const override { record.rewards = allSavedRewards; }

private:
    std::vector<int> allSavedRewards;  // in the order in which they were received
};

}  // namespace events
