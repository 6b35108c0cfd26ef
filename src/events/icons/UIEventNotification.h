#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "events/EventItem.h"
#include "ui/windows/UIUpdater.h"

namespace events {

// The icon of a live event on the park's screen, with the time that is left. A click opens the
// event's window. What else is on it the event says: EventItem::IconText() and Badge().
class UIEventNotification : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<ui::UIUpdater> timerUpdater;
    engine::Ref<engine::Label> timerTextElement;
    engine::Ref<engine::SceneObject> clock;  // around the text; gone when there is none
    engine::Ref<engine::Image> picture;      // also stands for the event elsewhere
    engine::Ref<engine::Label> badge;        // in the corner, in what surrounds it

    virtual void Init(EventItem& item);
    virtual void OnUpdateEvent();
    virtual void UpdateTimerElemets();
    virtual void OffTimer();
    virtual void UpdateTimerText();
    virtual void OnSelect();

protected:
    EventItem& Item() const { return *m_Item; }
    virtual std::int64_t GetSecondsLeft() const { return Item().GetSecondsLeft(); }
    virtual std::string GetTimeLeftText() const { return Item().GetTimeLeftText(); }

private:
    void StartTimer();
    void ShowBadge() const;

    engine::Ref<EventItem> m_Item;
};

}  // namespace events
