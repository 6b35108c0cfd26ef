#pragma once

#include "core/graph/Node.h"

namespace events {

// One thing that a live event does: shows a window, gives a reward. The event calls these.
class BaseEventPart : public core::Node {
    REFLECTED(core::Node)

    // Awaits CompositeEventItem: Init(item) remembers the event as EventItem, then calls OnInit().
    virtual void OnInit() = 0;
    virtual void StartEvent() {}  // once, when the event starts for the first time
    virtual void UpdateEvent() {}
    virtual void EndEvent() {}
    virtual bool IsAvailable() const { return true; }
    virtual void OnDisable() {}  // it is taken out of use
    virtual void OnReset() {}    // the event is destroyed
};

// A part that keeps something in its event's saved record.
class EventPart : public BaseEventPart {
    REFLECTED(BaseEventPart)
    // Awaits EventData: Load(record) and Save(record), which do nothing here.
};

}  // namespace events
