#pragma once

#include "events/CompositeEventItem.h"
#include "events/save/EventData.h"

namespace events {

// An event that is saved. Its file, in the folder events:
//
//     SpecialEventItem
//       id NightPicnic, popupName NightPicnicPopup, notificationObject icons/NightPicnic
//       parts
//         - LevelEventPart match3Data Event NightPicnic 8, clearOnStart
//
// A kind that saves more than its parts do overrides CreateNewSaveData(), Load() and Save(), and
// calls these.
class SpecialEventItem : public CompositeEventItem {
    REFLECTED(CompositeEventItem)

    // What it remembers beyond its own time.
    EventPrefs& Prefs() const;

    std::unique_ptr<EventData::SEvent> GetSaveData() const;
    virtual std::unique_ptr<EventData::SEvent> CreateNewSaveData() const;
    virtual void Load(const EventData::SEvent& record);
    virtual void Save(EventData::SEvent& record) const;
};

}  // namespace events
