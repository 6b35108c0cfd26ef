#include "core/graph/Holds.h"
#include "core/util/SavedTime.h"
#include "events/EventController.h"
#include "events/EventStarter.h"

// Parts that set something off: whatever data has wired, or another live event.

namespace events {

// Calls once in so many seconds while its event, an EventStarter, is there.
class RunnerPart : public EventPart {
    REFLECTED(EventPart)

    std::int64_t launchEventDuration = 0;
    std::unique_ptr<core::ConditionNode> condition;
    engine::Event<> launchEvent;

    void OnInit() override {}
    void StartEvent() override { LaunchTriggeredEvent(); }
    void UpdateEvent() override { LaunchTriggeredEvent(); }

private:
    void LaunchTriggeredEvent() {
        auto* starter = dynamic_cast<EventStarter*>(EventItem.Get());
        if (starter && core::HoldsIfThere(condition) &&
            core::SavedTime::Since(starter->launchTime) >= launchEventDuration) {
            starter->launchTime = EventItem::GetCurrentTime();
            launchEvent();
        }
    }
};

// Calls whenever its event starts or is brought up to date.
class RunnerPartWithoutCooldown : public EventPart {
    REFLECTED(EventPart)

    engine::Event<> launchEvent;

    void OnInit() override {}
    void StartEvent() override { launchEvent(); }
    void UpdateEvent() override { launchEvent(); }
};

// Has another event follow this one.
class RunnerOnEndPart : public EventPart {
    REFLECTED(EventPart)

    std::string eventID;
    std::int64_t duration = 0;  // seconds
    int priority = 0;
    bool fromEnd = false;  // counted from the end of this event, which may be a while ago
    std::unique_ptr<core::ConditionNode> condition;
    bool updateEventsAfterStart = false;  // it begins at once, not when the player next comes back

    void OnInit() override {}
    void EndEvent() override {
        const std::int64_t left = duration + (fromEnd ? EventItem->GetSecondsLeft() : 0);
        EventController& events = *EventController::Instance();
        if (core::HoldsIfThere(condition) && left > 0 &&
            events.AddLocally(eventID, left, priority) && updateEventsAfterStart) {
            events.UpdateEvents();
        }
    }
};

FIELDS(RunnerPart, launchEventDuration, condition, launchEvent)
FIELDS(RunnerPartWithoutCooldown, launchEvent)
FIELDS(RunnerOnEndPart, eventID, duration, priority, fromEnd, condition, updateEventsAfterStart)

}  // namespace events
