#pragma once

#include <cstdint>
#include <limits>
#include <string>

#include "core/graph/Node.h"
#include "engine/base/Event.h"
#include "engine/scene/Template.h"
#include "ui/badges/UINotificationAnchor.h"
#include "ui/windows/WindowName.h"

namespace events {

class UIEventNotification;
class UIEventWindow;

// A live event: something that is there for some days and then gone. Its file is a template. The
// EventController copies it for each time that it runs, tells the copy from when to when, and calls
// the operations below.
//
// Dates are seconds since 1970. An event runs from StartDate on, up to and without EndDate.
class EventItem : public core::Node {
    REFLECTED(core::Node)

    // As an end it is no date, though 19 January 2038 has the same number: it never passes.
    static constexpr std::int64_t Never = std::numeric_limits<std::int32_t>::max();

    std::string id;
    ui::WindowName popupName;
    engine::Ref<engine::Template> notificationObject;  // its icon; it may have none
    ui::NotificationAnchor anchor = ui::NotificationAnchor::LeftBottom;

    engine::Event<> OnUpdateEvent;  // icons and windows look again, also when it is over

    // --- when it runs

    virtual std::int64_t StartDate() const { return m_StartDate; }
    virtual std::int64_t EndDate() const { return m_EndDate; }
    void SetStartDate(std::int64_t date) { m_StartDate = date; }
    void SetEndDate(std::int64_t date) { m_EndDate = date < -1 ? Never : date; }
    int Priority() const { return m_Priority; }  // the higher one comes first
    void SetPriority(int priority) { m_Priority = priority; }

    static std::int64_t GetCurrentTime();
    // Also when somebody has put the clock back since.
    bool HasBegun() const { return IsStarted() || GetCurrentTime() >= StartDate(); }
    std::int64_t GetSecondsLeft() const {
        return EndDate() == Never ? Never : EndDate() - GetCurrentTime();
    }
    std::string GetTimeLeftText() const;  // "1d 14h"

    // --- how far it is

    bool Inited() const { return m_Inited; }
    virtual bool IsStarted() const { return m_Started; }
    void SetStarted(bool started) { m_Started = started; }
    bool Ended() const { return m_Ended; }  // it was told so
    void SetEnded(bool ended) { m_Ended = ended; }

    virtual bool IsAvailable();  // now, for this player
    virtual bool IsAvailableAndInited() { return m_Inited && IsAvailable(); }
    virtual bool IsTimedEvent() const { return EndDate() > 0 && EndDate() != Never; }
    virtual bool IsEventEnd() const { return GetSecondsLeft() < 0; }

    // --- what the controller calls

    virtual void Init() { m_Inited = true; }
    virtual void StartEvent();
    virtual void UpdateEvent();
    virtual void EndEvent();  // once for each time that it runs
    virtual void Clear() {}   // nobody calls it any more

    // --- what is seen of it

    virtual std::string IconText() const { return ""; }  // below its icon, in place of the time
    virtual std::string Badge() const { return ""; }     // on it: how many gifts wait, say
    std::string Picture() const;                         // that of its icon
    virtual void ShowNotificationItem();
    virtual UIEventNotification* GetNotificationElementPrefab() const;  // null: it has no icon
    virtual void NotificationTimerEnd() {}                              // the icon counted to 0
    virtual UIEventWindow* GetSpecialEventPopup() { return nullptr; }   // null: it has none
    virtual void ShowPopup() {}

protected:
    void InitOnce();

private:
    bool m_Inited = false;
    bool m_Started = false;
    bool m_Ended = false;
    std::int64_t m_StartDate = 0;
    std::int64_t m_EndDate = 0;
    int m_Priority = 0;
};

}  // namespace events
