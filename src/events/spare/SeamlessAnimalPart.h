#pragma once

#include "events/BaseEventPart.h"

namespace events {

// Keeps the longest run of an event whose progress is a race.
class SeamlessAnimalPart : public EventPart {
    REFLECTED(EventPart)

    void SaveNewMovesAmount(int amount);
    int MaxMovesCount() const { return _maxMovesCount; }
    int LastMovesCount() const { return _lastMovesCount; }  // the longest before it

    void OnInit() override {}
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    int _maxMovesCount = 0;
    int _lastMovesCount = 0;
};

}  // namespace events
