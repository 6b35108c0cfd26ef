#pragma once

#include <functional>

#include "events/EventController.h"
#include "events/EventItem.h"

namespace notifications {

// Those that have begun and aren't over.
template <class T>
std::vector<T*> RunningEvents(const std::function<bool(const T&)>& isMeant) {
    auto* controller = events::EventController::Instance();
    return controller ? controller->GetEvents<T>([&isMeant](T& event) {
        return event.IsStarted() && event.Inited() && !event.Ended() && isMeant(event);
    })
                      : std::vector<T*>();
}

// Null unless it is one of them.
template <class T = events::EventItem>
T* RunningEvent(const std::string& id) {
    const auto found = RunningEvents<T>([&id](const T& event) { return event.id == id; });
    return found.empty() ? nullptr : found.front();
}

}  // namespace notifications
