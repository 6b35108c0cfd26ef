#pragma once

#include "events/kinds/CollectEventItem.h"

namespace events {

struct SFirstAtemptEvent : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    int lv = 0;  // its LosingValue
};

// Won levels fill boxes, one after the other, and each full one is a gift. A level that is won at
// the first try brings more.
class FirstAtemptEventItem : public CollectEventItem {
    REFLECTED(CollectEventItem)

    int LosingValue = 0;  // 1: a level was lost since the last one was won

    int CurrentBox() const;            // that is being filled; their number when all are full
    int CurrentCount() const;          // in it
    int GetCurrentCountByBox() const;  // that it wants
    void AddBonus(int bonus);          // what has no room in the box is lost

    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    int EndOf(int box) const;  // with all that the boxes before it wanted
};

}  // namespace events
