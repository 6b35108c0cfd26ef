#include "events/SpecialEventItem.h"

#include "game/save/SavePart.h"

namespace events {

FIELDS(SpecialEventItem)

EventPrefs& SpecialEventItem::Prefs() const {
    return game::Saved<EventData>().GetPrefs();
}

std::unique_ptr<EventData::SEvent> SpecialEventItem::GetSaveData() const {
    auto record = CreateNewSaveData();
    Save(*record);
    return record;
}

std::unique_ptr<EventData::SEvent> SpecialEventItem::CreateNewSaveData() const {
    return std::make_unique<EventData::SEvent>();
}

void SpecialEventItem::Load(const EventData::SEvent& record) {
    if (record.startDate != 0) {
        SetStartDate(record.startDate);
    }
    if (record.endDate != 0) {
        SetEndDate(record.endDate);
    }
    SetStarted(record.started);
    SetEnded(record.ended);
    for (ISavePart* part : GetParts<ISavePart>()) {
        part->Load(record);
    }
}

void SpecialEventItem::Save(EventData::SEvent& record) const {
    record.id = id;
    record.startDate = StartDate();
    record.endDate = EndDate();
    record.started = IsStarted();
    record.ended = Ended();
    for (const ISavePart* part : GetParts<ISavePart>()) {
        part->Save(record);
    }
}

}  // namespace events
