#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "events/SpecialEventSettings.h"

namespace match3 {
class ICoreTaskLogic;
}  // namespace match3

namespace events {

// Runs the live events: starts, updates and ends them, saves them, and shows their icons. Which
// ones, and when, it hears from the save, from settings, from the game server, and from whoever
// starts one by himself:
//
//     EventController::Instance()->StartLocally("NightPicnic", 3600, 0);
//
// One that is over stays in the list until it runs again or the game starts anew. Each time that it
// runs begins afresh.
class EventController : public core::MonoSingleton<EventController> {
    REFLECTED(core::MonoSingleton<EventController>)

    // --- who runs

    EventItem* GetByKey(const std::string& id) const;  // null when none has that id
    bool HasEvent(const std::string& id) const { return GetByKey(id) != nullptr; }
    // The same where there may be no live events at all. Null also when it is no T.
    template <class T = EventItem>
    static T* Find(const std::string& id) {
        return HasInstance() ? dynamic_cast<T*>(Instance()->GetByKey(id)) : nullptr;
    }
    // ... and its window, if that is a Popup.
    template <class Popup>
    static Popup* FindPopup(const std::string& id) {
        EventItem* event = Find(id);
        return event ? dynamic_cast<Popup*>(event->GetSpecialEventPopup()) : nullptr;
    }
    // All of a kind, the most important first.
    template <class T = EventItem>
    std::vector<T*> GetEvents(const std::function<bool(T&)>& test = nullptr) const {
        std::vector<T*> found;
        for (const auto& event : m_Events) {
            T* fitting = dynamic_cast<T*>(event.get());
            if (fitting && (!test || test(*fitting))) {
                found.push_back(fitting);
            }
        }
        return found;
    }

    // --- what is to run

    void AddEvent(const EventGameServer::EventData& planned);
    // An event may be listed several times: it runs each time, one after the other.
    void AddEvents(const std::vector<EventGameServer::EventData>& planned);
    // For so many seconds from now on, also between two times that are listed. One that runs
    // already goes on for so much longer: then the first of them says false.
    bool AddLocally(const std::string& id, std::int64_t duration, int priority);
    void StartLocally(const std::string& id, std::int64_t duration, int priority);

    // --- after whatever may change something for them. In a level nothing does: what it brings
    // counts for the event in which it was begun. Back in the park, they are brought up to date.

    void StartEvents();
    void UpdateEvents();
    void StartEventByKey(const std::string& id);
    void EndOnce(EventItem& event);
    void EndNow(EventItem& event);  // before its time
    void Drop(EventItem& event);    // takes it off the list, without ending it

    void ShowSpecialEventNotificationOnLocation() const;
    void ShowSpecialEventNotificationOnLocation(EventItem& event) const;

    // --- called by the game

    void Restart();  // after the first start, or after Clear()
    void Clear();
    void ReInit();  // asks the server again
    void OnGotUpdatedEvents(const std::vector<EventGameServer::EventData>& planned);
    void OnPause(bool paused);
    void WhenInPark();
    void Save() const;

private:
    void Begin();
    const EventGameServer::EventData& ListedNow(const std::string& id) const;
    void AddNextTimes();
    void SortByPriority();
    void LendTaskLogics(std::vector<match3::ICoreTaskLogic*>& level);
    template <class Do>
    void Each(Do what);

    engine::Ref<const SpecialEventSettings> m_Settings;
    std::vector<std::unique_ptr<EventItem>> m_Events;
    // Nobody calls them any more, but a window or a level may still hold one.
    std::vector<std::unique_ptr<EventItem>> dropped;
    std::vector<EventGameServer::EventData> listed;  // the earliest first
    bool isRunning = false;                          // between Restart() and Clear()
    std::unique_ptr<EventGameServer> EventServer;
    std::optional<std::vector<EventGameServer::EventData>> heard;  // in a level
    double m_PauseTime = 0;
};

}  // namespace events
