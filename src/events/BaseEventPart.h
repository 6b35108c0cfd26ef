#pragma once

#include "core/graph/Node.h"
#include "events/save/EventData.h"

namespace events {

class CompositeEventItem;

// One thing that a live event does: shows a window, gives a reward. The event calls these.
class BaseEventPart : public core::Node {
    REFLECTED(core::Node)

    engine::Ref<CompositeEventItem> EventItem;  // whose part it is; null in a template

    void Init(CompositeEventItem& item);

    virtual void OnInit() = 0;
    virtual void StartEvent() {}  // once, when the event starts for the first time
    virtual void UpdateEvent() {}
    virtual void EndEvent() {}  // once
    virtual bool IsAvailable() const { return true; }
    virtual std::string Badge() const { return ""; }  // on the event's icon
    virtual void OnDisable() {}                       // it is taken out of use
    virtual void OnReset() {}                         // right after that: the event is dropped
};

// Keeps something in its event's saved record.
class ISavePart {
public:
    virtual ~ISavePart() = default;
    virtual void Load(const EventData::SEvent& /*record*/) {}
    virtual void Save(EventData::SEvent& /*record*/) const {}
};

class EventPart : public BaseEventPart, public ISavePart {
    REFLECTED(BaseEventPart)
};

}  // namespace events
