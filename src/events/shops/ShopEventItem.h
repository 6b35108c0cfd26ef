#pragma once

#include "events/kinds/CollectEventItem.h"

namespace events {

class ShopEventPart;

struct SShopEvent : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    int ls = 0;  // the next level of the main line when the event began
};

// An event with a ShopEventPart. What the player has bought there, by its prices, opens its gifts.
class ShopEventItem : public CollectEventItem {
    REFLECTED(CollectEventItem)

    int LevelsSinceStart() const;
    bool IsAllItemsBought() const;

    bool IsAvailable() override;
    void StartEvent() override;
    bool IsEventEnd() const override;
    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    void RestoreProgress();

    int levelOnEventStart = 0;
};

}  // namespace events
