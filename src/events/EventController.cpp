#include "events/EventController.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "account/GameServer.h"
#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Fault.h"
#include "engine/base/Log.h"
#include "events/ILingers.h"
#include "events/SpecialEventItem.h"
#include "events/icons/UIEventNotificationController.h"
#include "events/save/EventStorageHandler.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/settings/GameUpdatesRewardController.h"
#include "match3/moves/SessionAssistant.h"

namespace events {

FIELDS(EventController)

// --- the game's turning points

static const game::StartStep createEvents(game::GameStart::CreateEvents, [](game::Start) {
    EventController::CreateInstance(true).Restart();
});
static const game::ResetStep clearEvents(game::GameReset::ClearEvents, [](game::Start why) {
    if (why != game::Start::NewScene && EventController::HasInstance()) {
        EventController::Instance()->Save();  // the same save may go on
        EventController::Instance()->Clear();
    }
});
static const game::PauseStep pauseEvents(game::GamePause::PauseEvents, [] {
    if (EventController* events = EventController::Instance()) {
        events->OnPause(true);
    }
});
static const game::ReturnStep continueEvents(game::GameReturn::ContinueEvents, [] {
    if (EventController* events = EventController::Instance()) {
        events->OnPause(false);
    }
});
// What was due when the game ended comes at the next start, also without an answer of the server.
static const game::ParkShownStep updateAtStart(game::ParkShown::UpdateEvents, [] {
    if (EventController* events = EventController::Instance()) {
        events->UpdateEvents();
    }
});
static const game::ParkStep updateEvents(game::ParkEntry::UpdateEvents, [] {
    if (EventController* events = EventController::Instance()) {
        events->WhenInPark();
    }
});

void EventController::Restart() {
    if (!std::exchange(isRunning, true)) {
        match3::SessionAssistant::OnSetTaskLogics.RemoveAll(this);
        match3::SessionAssistant::OnSetTaskLogics.Add(this, &EventController::LendTaskLogics);
        game::GameUpdatesRewardController::OnStartEvent.RemoveAll(this);
        game::GameUpdatesRewardController::OnStartEvent.Add(
            this, [this](const std::string& id, std::int64_t duration) {
                StartLocally(id, duration, 0);
            });
        m_Settings = core::Settings::Find<SpecialEventSettings>();
        if (m_Settings) {
            Begin();
        }
    }
}

void EventController::Begin() {
    m_Events = EventStorageHandler::Load(*m_Settings);
    if (m_Settings->offlineEvents) {
        AddEvents(m_Settings->offlineEvents->GetEvents());
    }
    StartEvents();
    // They know now which level was lost that way. The same save may be read once more.
    game::LevelLines::Instance()->wasLoadedFromMatch3 = false;
    ReInit();
}

void EventController::ReInit() {
    EventServer = std::make_unique<EventGameServer>(account::GameServer::Instance());
    EventServer->GetEvents(
        [self = engine::Ref(this)](const std::vector<EventGameServer::EventData>* planned) {
            if (self && planned) {
                self->OnGotUpdatedEvents(*planned);
            }
        });
}

void EventController::OnGotUpdatedEvents(const std::vector<EventGameServer::EventData>& planned) {
    if (!isRunning) {
        return;
    }
    if (game::Place::IsAway()) {
        heard = planned;
        return;
    }
    AddEvents(planned);
    StartEvents();
    UpdateEvents();
}

void EventController::WhenInPark() {
    if (heard) {
        OnGotUpdatedEvents(*std::exchange(heard, std::nullopt));
    } else {
        UpdateEvents();
    }
}

// The list may have changed while the player was away.
void EventController::OnPause(bool paused) {
    double now = std::floor(engine::Clock::SinceStart());
    if (paused) {
        m_PauseTime = now;
    } else if (m_Settings && m_Settings->sleepTimeForUpdate >= 0 &&
               now - m_PauseTime > m_Settings->sleepTimeForUpdate) {
        UpdateEvents();  // the server may not answer
        ReInit();
    }
}

void EventController::Clear() {
    isRunning = false;
    heard.reset();
    listed.clear();
    for (EventItem* event : GetEvents()) {
        Drop(*event);
    }
}

void EventController::Save() const {
    if (isRunning && m_Settings) {
        EventStorageHandler::Save(GetEvents<SpecialEventItem>());
    }
}

// --- who runs

EventItem* EventController::GetByKey(const std::string& id) const {
    auto found = std::ranges::find_if(m_Events, [&](const auto& event) { return event->id == id; });
    return found == m_Events.end() ? nullptr : found->get();
}

void EventController::Drop(EventItem& event) {
    event.Clear();
    auto found =
        std::ranges::find_if(m_Events, [&](const auto& one) { return one.get() == &event; });
    if (found != m_Events.end()) {
        dropped.push_back(std::move(*found));
        m_Events.erase(found);
    }
}

static void Plan(EventItem& event, const EventGameServer::EventData& planned) {
    event.SetStartDate(planned.StartDate());
    event.SetEndDate(planned.EndDate());
    event.SetPriority(planned.priority);
}

static bool IsOver(const EventGameServer::EventData& planned) {
    constexpr std::int64_t NoEnd = -2;
    return planned.EndDate() > NoEnd && planned.EndDate() < EventItem::GetCurrentTime();
}

// It runs between two times that are listed: the one before doesn't end it, and the next has its
// turn afterwards.
static bool RunsBetween(const EventItem& event, const EventGameServer::EventData& planned) {
    return event.IsStarted() && !event.IsEventEnd() && planned.StartDate() != event.StartDate() &&
           (planned.StartDate() > EventItem::GetCurrentTime() || IsOver(planned));
}

static bool IsNextTime(const EventItem& event, const EventGameServer::EventData& planned) {
    return event.IsEventEnd() && planned.IsNextAfter(event.StartDate(), event.EndDate());
}

static bool StillOwes(const EventItem& event, const EventGameServer::EventData& planned) {
    const auto* debtor = dynamic_cast<const ILingers*>(&event);
    return IsNextTime(event, planned) && planned.StartDate() > EventItem::GetCurrentTime() &&
           debtor && debtor->Lingers();
}

void EventController::AddEvent(const EventGameServer::EventData& planned) {
    EventItem* known = GetByKey(planned.id);
    if (known && (RunsBetween(*known, planned) || StillOwes(*known, planned))) {
        return;
    }
    if (known && !IsNextTime(*known, planned)) {
        Plan(*known, planned);
        return;
    }
    std::unique_ptr<EventItem> event = m_Settings ? m_Settings->GetItem(planned.id) : nullptr;
    if (!event) {
        engine::Log::Warning("There is no live event {0} that could run", planned.id);
        return;
    }
    Plan(*event, planned);
    if (event->IsEventEnd()) {
        return;
    }
    if (known) {
        if (known->IsStarted()) {
            EndOnce(*known);
        }
        Drop(*known);
    }
    EventStorageHandler::LoadEvent(*event, planned);
    Plan(*event, planned);  // the list knows better than the save
    m_Events.push_back(std::move(event));
}

void EventController::AddEvents(const std::vector<EventGameServer::EventData>& planned) {
    std::erase_if(listed, [&](const EventGameServer::EventData& old) {
        return std::ranges::count(planned, old.id, &EventGameServer::EventData::id) > 0;
    });
    listed.insert(listed.end(), planned.begin(), planned.end());
    std::ranges::stable_sort(listed, {}, &EventGameServer::EventData::start);
    for (const EventGameServer::EventData& one : planned) {
        AddEvent(ListedNow(one.id));
    }
    SortByPriority();
}

// The time that it runs now, else the next one, else the last.
const EventGameServer::EventData& EventController::ListedNow(const std::string& id) const {
    const EventGameServer::EventData* found = nullptr;
    for (const EventGameServer::EventData& one : listed) {
        if (one.id == id) {
            found = &one;
            if (!IsOver(one)) {
                break;
            }
        }
    }
    return *found;
}

void EventController::AddNextTimes() {
    if (game::Place::IsAway()) {
        return;
    }
    for (const EventGameServer::EventData& next : std::vector(listed)) {
        const EventItem* known = GetByKey(next.id);
        if (known && IsNextTime(*known, next)) {
            AddEvent(next);
        }
    }
    SortByPriority();
}

void EventController::SortByPriority() {
    std::ranges::stable_sort(m_Events, std::greater(),
                             [](const auto& event) { return event->Priority(); });
}

bool EventController::AddLocally(const std::string& id, std::int64_t duration, int priority) {
    EventItem* known = GetByKey(id);
    const bool isToCome = known && !known->IsEventEnd();
    if (isToCome && known->HasBegun()) {
        if (known->EndDate() != EventItem::Never) {
            known->SetEndDate(known->EndDate() + duration);
        }
        return false;
    }
    const auto fromNow = EventGameServer::EventData::FromNow(id, duration, priority);
    if (isToCome) {
        Plan(*known, fromNow);
    } else {
        AddEvent(fromNow);
    }
    SortByPriority();
    return true;
}

void EventController::StartLocally(const std::string& id, std::int64_t duration, int priority) {
    if (AddLocally(id, duration, priority)) {
        UpdateEvents();
    }
}

// --- they begin, go on and end

// Whatever an event does may add others or drop some, and its fault is its own.
template <class Do>
void EventController::Each(Do what) {
    if (game::Place::IsAway()) {
        return;
    }
    for (EventItem* event : GetEvents()) {
        if (std::ranges::count(GetEvents(), event)) {
            engine::Try("The event " + event->id, [&] { what(*event); });
        }
    }
    ShowSpecialEventNotificationOnLocation();
}

void EventController::EndOnce(EventItem& event) {
    if (!event.Ended()) {
        event.SetEnded(true);
        event.EndEvent();
    }
}

void EventController::EndNow(EventItem& event) {
    event.SetEndDate(EventItem::GetCurrentTime() - 1);
    UpdateEvents();
}

void EventController::StartEvents() {
    Each([this](EventItem& event) {
        if (event.IsEventEnd()) {
            EndOnce(event);
        } else if (event.IsAvailable()) {
            event.StartEvent();
        }
    });
}

void EventController::UpdateEvents() {
    AddNextTimes();
    Each([this](EventItem& event) {
        if (event.IsEventEnd()) {
            return EndOnce(event);
        }
        event.SetEnded(false);  // its end was put off, or the clock put back
        if (event.IsAvailable()) {
            event.IsStarted() ? event.UpdateEvent() : event.StartEvent();
        }
    });
}

void EventController::StartEventByKey(const std::string& id) {
    EventItem* event = GetByKey(id);
    if (event && event->IsAvailable() && !game::Place::IsAway()) {
        event->StartEvent();
        ShowSpecialEventNotificationOnLocation(*event);
    }
}

// --- their icons

void EventController::ShowSpecialEventNotificationOnLocation() const {
    for (EventItem* event : GetEvents()) {
        ShowSpecialEventNotificationOnLocation(*event);
    }
}

void EventController::ShowSpecialEventNotificationOnLocation(EventItem& event) const {
    auto* icons = UIEventNotificationController::Instance();
    if (!icons) {
        return;
    }
    if (!event.IsAvailable() || event.IsEventEnd()) {
        icons->RemoveNotification(event);
    } else if (UIEventNotification* icon = icons->GetNotification(event)) {
        icon->Init(event);
    } else {
        event.ShowNotificationItem();
    }
}

// --- in levels

void EventController::LendTaskLogics(std::vector<match3::ICoreTaskLogic*>& level) {
    for (CompositeEventItem* event : GetEvents<CompositeEventItem>()) {
        if (event->IsStarted() && event->IsAvailableAndInited()) {
            for (match3::ICoreTaskLogic* logic : event->GetCoreTaskLogics()) {
                level.push_back(logic);
            }
        }
    }
}

}  // namespace events
