#pragma once

#include "events/BaseEventPart.h"

namespace events {

// Gifts for who was away for long: each waits from its day on, which its level tells, until it is
// taken or the event ends.
class ReturnEventPart : public EventPart {
    REFLECTED(EventPart)

    int GetCurrentEventDay() const;  // 0 while the server hasn't told the time
    // Seconds until the gifts of that day can be taken.
    std::int64_t GetSecondsToDay(int day) const;

    void OnInit() override;
    void UpdateEvent() override { Offer(); }
    void EndEvent() override;
    void OnDisable() override;
    void Load(const EventData::SEvent& record) override { lastDay = record.progress; }
    void Save(EventData::SEvent& record) const override { record.progress = lastDay; }

private:
    void Offer();

    int lastDay = 0;      // on which the player was there
    int offeredDay = -1;  // in this run
};

}  // namespace events
