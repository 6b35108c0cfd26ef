#pragma once

#include "events/SpecialEventItem.h"

namespace events {

struct EventStarterData : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::int64_t launchTime = 0;
};

// An event whose RunnerPart does something again and again, and remembers when it last did.
class EventStarter : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    std::int64_t launchTime = 0;  // 0: never yet

    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;
};

}  // namespace events
