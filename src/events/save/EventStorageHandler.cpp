#include "events/save/EventStorageHandler.h"

#include <set>

#include "engine/base/Log.h"
#include "events/SpecialEventItem.h"
#include "events/SpecialEventSettings.h"
#include "game/save/SavePart.h"

namespace events {

std::vector<std::unique_ptr<EventItem>> EventStorageHandler::Load(
    const SpecialEventSettings& settings) {
    std::vector<std::unique_ptr<EventItem>> events;
    std::set<std::string> known;
    for (const auto& record : game::Saved<EventData>().Events()) {
        std::unique_ptr<EventItem> event = settings.GetItem(record->id);
        if (record->ended || !event || !known.insert(record->id).second) {
            continue;
        }
        if (auto* saved = dynamic_cast<SpecialEventItem*>(event.get())) {
            saved->Load(*record);
            events.push_back(std::move(event));
        } else {
            engine::Log::Error("Event {0} is not ISaveEvent", record->id);
        }
    }
    return events;
}

void EventStorageHandler::LoadEvent(EventItem& event, const EventGameServer::EventData& planned) {
    auto* saved = dynamic_cast<SpecialEventItem*>(&event);
    const EventData::SEvent* record = game::Saved<EventData>().GetEventSave(event.id);
    if (saved && record && !planned.IsNextAfter(record->startDate, record->endDate)) {
        saved->Load(*record);
    }
}

void EventStorageHandler::Save(const std::vector<SpecialEventItem*>& events) {
    auto& saved = game::Saved<EventData>();
    saved.KeepEnded();
    for (const SpecialEventItem* event : events) {
        saved.RemoveEvent(event->id);
        saved.AddEvent(event->GetSaveData());
    }
}

}  // namespace events
