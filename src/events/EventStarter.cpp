#include "events/EventStarter.h"

namespace events {

FIELDS(EventStarterData, launchTime)
FIELDS(EventStarter)

std::unique_ptr<EventData::SEvent> EventStarter::CreateNewSaveData() const {
    return std::make_unique<EventStarterData>();
}

void EventStarter::Load(const EventData::SEvent& record) {
    SpecialEventItem::Load(record);
    if (auto* own = dynamic_cast<const EventStarterData*>(&record)) {
        launchTime = own->launchTime;
    }
}

void EventStarter::Save(EventData::SEvent& record) const {
    SpecialEventItem::Save(record);
    dynamic_cast<EventStarterData&>(record).launchTime = launchTime;
}

}  // namespace events
