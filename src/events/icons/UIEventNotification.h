#pragma once

#include "engine/canvas/Label.h"
#include "events/EventItem.h"
#include "ui/windows/UIUpdater.h"

namespace events {

// The icon of a live event on the park's screen, with the time that is left. A click opens the
// event's window.
class UIEventNotification : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<ui::UIUpdater> timerUpdater;
    engine::Ref<engine::Label> timerTextElement;
    engine::Ref<engine::SceneObject> clock;  // around the text; gone when the event has no end

    virtual void Init(EventItem& item);
    virtual void OnUpdateEvent();
    virtual void UpdateTimerElemets();
    virtual void OffTimer();
    virtual void UpdateTimerText();
    virtual void OnSelect();

protected:
    EventItem& Item() const { return *m_Item; }

private:
    void StartTimer();

    engine::Ref<EventItem> m_Item;
};

}  // namespace events
