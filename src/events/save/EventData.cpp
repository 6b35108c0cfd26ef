#include "events/save/EventData.h"

#include <algorithm>

#include "events/EventController.h"
#include "game/save/SavePart.h"

namespace events {

FIELDS(EventData::SEvent, id, currencyType, started, progress, startDate, endDate,
       viewedStartCutscene, viewedFinishCutscene, levelsCompleteAfterStart, rewards, cutscenes,
       ended)
FIELDS(EventData, items, m_Prefs)

static const game::SavePart<EventData> eventData("eventData");

EventData::SEvent* EventData::GetEventSave(const std::string& id) const {
    auto found = std::ranges::find_if(m_Events, [&](const auto& one) { return one->id == id; });
    return found == m_Events.end() ? nullptr : found->get();
}

void EventData::RemoveEvent(const std::string& id) {
    std::erase_if(m_Events, [&](const auto& record) { return record->id == id; });
}

void EventData::KeepEnded() {
    std::erase_if(m_Events, [](const auto& record) { return !record->ended; });
}

void EventData::Update() {
    if (EventController* events = EventController::Instance()) {
        events->Save();
    }
}

void EventData::OnBeforeSerialize() {
    items = game::SerializationHelper::Serialize(m_Events);
}

void EventData::OnAfterDeserialize() {
    m_Events = game::SerializationHelper::Deserialize<SEvent>(items);
    std::erase(m_Events, nullptr);
}

}  // namespace events
