#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "net/gameserver/IServer.h"

namespace events {

// Knows which live events the game server has planned.
class EventGameServer : public engine::Referable {
public:
    // When a live event runs.
    struct EventData {
        REFLECTED()
        std::string id;
        int priority = 0;        // the higher one comes first
        std::int64_t start = 0;  // in milliseconds since 1970
        std::int64_t end = 0;    // -2000 or less: never

        std::int64_t StartDate() const { return start / 1000; }
        std::int64_t EndDate() const { return end / 1000; }

        // It is another time than the one between these dates, and comes after that.
        bool IsNextAfter(std::int64_t startDate, std::int64_t endDate) const {
            return StartDate() != startDate && StartDate() >= endDate;
        }

        // From now on, for so many seconds.
        static EventData FromNow(const std::string& id, std::int64_t duration, int priority);
    };

    explicit EventGameServer(net::IServer& server) : Server(server) {}

    // Null when there is no list: the player isn't logged in, or the server can't be reached.
    using Callback = std::function<void(const std::vector<EventData>* events)>;
    // Whoever has asked before and waits gets no answer any more.
    void GetEvents(Callback callback);

private:
    net::IServer& Server;
    Callback m_GetEventsCallback;
};

}  // namespace events
