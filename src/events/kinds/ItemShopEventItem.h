#pragma once

#include "events/kinds/LevelCompleteEventItem.h"
#include "events/parts/RewardPart.h"

namespace events {

struct SItemShopEvent : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::vector<int> receivedToys;
};

// The toys of a collection, numbered from 0, and a gift for each set of them. The level of a gift
// tells where its set ends:
//
//     - ItemShopEventPart
//       - 3                 the toys 0, 1 and 2
//         - 30 products/Coins
//       - 6                 the toys 3, 4 and 5
class ItemShopEventPart : public RewardPart {
    REFLECTED(RewardPart)

    // In the order in which they were found.
    const std::vector<int>& ReceivedToys() const { return _receivedToys; }
    bool IsReceivedToy(int toy) const;
    int CountOfSet(int gift) const;  // so many the player has
    int SizeOfSet(int gift) const;

    // Finds others, any of them, until the player has so many.
    void FindToys(int count);

    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

protected:
    bool IsEarned(int gift, int) const override { return CountOfSet(gift) == SizeOfSet(gift); }

private:
    int FirstOfSet(int gift) const { return gift > 0 ? rewards[gift - 1].level : 0; }
    void Report(int toy) const;

    std::vector<int> _receivedToys;
};

// Each level that is won finds a toy that the player doesn't have yet.
class ItemShopEventItem : public LevelCompleteEventItem {
    REFLECTED(LevelCompleteEventItem)

    void SetProgress(int progress) override;
    std::string Badge() const override;  // what was found since the player last looked
    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
};

}  // namespace events
