#include "events/SpecialEventSettings.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/data/Assets.h"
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

static const EventItem* Read(const std::string& name) {
    const std::string file = engine::Format("{0}:{1}", SpecialEventSettings::Bundle, name);
    // Others may lie beside them, as what a shop sells.
    return engine::Assets::Has(file) ? dynamic_cast<EventItem*>(engine::Assets::Load(file))
                                     : nullptr;
}

const EventItem* SpecialEventSettings::Find(const std::string& id) const {
    for (const EventItem* item : items) {
        if (item->id == id) {
            return item;
        }
    }
    return id.empty() ? nullptr : Read(id);
}

std::unique_ptr<EventItem> SpecialEventSettings::GetItem(const std::string& id) const {
    const EventItem* item = Find(id);
    return item ? std::unique_ptr<EventItem>(static_cast<EventItem*>(item->Clone().release()))
                : nullptr;
}

std::vector<const EventItem*> SpecialEventSettings::ReadAll() const {
    std::vector<const EventItem*> all(items.begin(), items.end());
    for (const std::string& name : engine::Assets::List(Bundle)) {
        const EventItem* item = name.find('/') == name.npos ? Read(name) : nullptr;
        if (item && !std::ranges::count(all, item)) {
            all.push_back(item);
        }
    }
    return all;
}

}  // namespace events
