#pragma once

#include "events/BaseEventPart.h"
#include "game/products/NestedProductsPackWithWeight.h"

namespace events {

class InfinityLevelEventPart;

// The gift at the end of each stage of an InfinityLevelEventPart. It is drawn beforehand, so that
// the player can look what it is. It stands behind that part.
class InfinityLevelRewardPart : public EventPart {
    REFLECTED(EventPart)

    game::NestedProductsPackWithWeight rewardsList;

    game::ProductsPackWithWeight& GetReward();

    void OnInit() override;
    void UpdateEvent() override;
    void EndEvent() override;
    void Load(const EventData::SEvent& record) override { rewardIndexes = record.rewards; }
    void Save(EventData::SEvent& record) const override { record.rewards = rewardIndexes; }

private:
    void GiveInPark();
    void Give();

    std::vector<int> rewardIndexes;  // the one that was drawn
    engine::Ref<InfinityLevelEventPart> levels;
};

}  // namespace events
