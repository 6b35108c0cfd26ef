#include "events/SpecialEventSettings.h"

#include "events/EventController.h"

namespace events {

FIELDS(OfflineEventSettings, eventDatas)
FIELDS(SpecialEventSettings, sleepTimeForUpdate, items, offlineEvents)

std::vector<EventGameServer::EventData> OfflineEventSettings::GetEvents() const {
    std::vector<EventGameServer::EventData> events = eventDatas;
    std::erase_if(events, [](const EventGameServer::EventData& planned) {
        const EventItem* event = EventController::Instance()->GetByKey(planned.id);
        return event && !event->Ended();
    });
    return events;
}

std::unique_ptr<EventItem> SpecialEventSettings::GetItem(const std::string& id) const {
    for (const EventItem* item : items) {
        if (item->id == id) {
            return std::unique_ptr<EventItem>(static_cast<EventItem*>(item->Clone().release()));
        }
    }
    return nullptr;
}

}  // namespace events
