#include <utility>

#include "core/graph/Holds.h"
#include "engine/base/Clock.h"
#include "engine/base/IfAlive.h"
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
        const bool wasPutBack = GetWhole(prefsKey) > now;  // the clock: else it would rest for long
        if (!Has(prefsKey) || wasPutBack) {
            SetWhole(prefsKey, now);
        } else if (IsDue() && !std::exchange(isWaiting, true)) {
            ui::UnaskedWindows::Add(engine::IfAlive(this, &ReminderPart::Remind));
        }
    }
    void EndEvent() override {
        if (!prefsKey.empty()) {
            Delete(prefsKey);
        }
    }

private:
    bool CanRun() const { return !prefsKey.empty() && core::HoldsIfThere(contidion); }
    bool IsDue() const {
        return CanRun() && Has(prefsKey) &&
               EventItem::GetCurrentTime() - GetWhole(prefsKey) > delay;
    }

    // Only what is seen counts, and that at once, however the game ends. By now the event may be
    // over.
    void Remind() {
        isWaiting = false;
        if (IsDue()) {
            SetWhole(prefsKey, EventItem::GetCurrentTime());
            engine::Preferences::FlushSoon();
            raiseEvent();
        }
    }

    bool isWaiting = false;  // for its turn
};

FIELDS(ReminderPart, prefsKey, delay, contidion, raiseEvent)

}  // namespace events
