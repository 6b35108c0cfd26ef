#include "core/graph/Holds.h"
#include "engine/base/Clock.h"
#include "engine/base/Preferences.h"
#include "events/CompositeEventItem.h"
#include "ui/windows/UnaskedWindows.h"

namespace events {

using engine::Preferences::Delete;
using engine::Preferences::GetWhole;
using engine::Preferences::Has;
using engine::Preferences::SetWhole;

// Reminds of the event while it lasts, once a day at most:
//
//     - ReminderPart prefsKey WhatApplesReminder, raiseEvent LiveEvents.ShowPopup WhatApples
class ReminderPart : public EventPart {
    REFLECTED(EventPart)

    std::string prefsKey;  // under which the device keeps when it last did; without one it rests
    int delay = engine::Clock::Day;  // more seconds than this lie between two
    std::unique_ptr<core::ConditionNode> contidion;
    engine::Event<> raiseEvent;

    void OnInit() override {}
    void StartEvent() override {
        if (CanRun() && !Has(prefsKey)) {
            SetWhole(prefsKey, EventItem::GetCurrentTime());
        }
    }
    void UpdateEvent() override {
        if (!CanRun()) {
            return;
        }
        const std::int64_t now = EventItem::GetCurrentTime();
        const bool isKnown = Has(prefsKey);
        const std::int64_t passed = now - GetWhole(prefsKey);
        if (isKnown && passed >= 0 && passed <= delay) {
            return;
        }
        SetWhole(prefsKey, now);  // also when the clock was put back: else it would rest for long
        if (isKnown && passed > delay) {
            ui::UnaskedWindows::Add([self = engine::Ref(this)] {
                if (self) {
                    self->raiseEvent();
                }
            });
        }
    }
    void EndEvent() override {
        if (!prefsKey.empty()) {
            Delete(prefsKey);
        }
    }

private:
    bool CanRun() const { return !prefsKey.empty() && core::HoldsIfThere(contidion); }
};

FIELDS(ReminderPart, prefsKey, delay, contidion, raiseEvent)

}  // namespace events
