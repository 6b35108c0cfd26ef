/*
 * Asks the game server for its events and hands the callback a pointer to them, or null when the
 * reply has no data.
 */
#include "net/gameserver/EventGameServer.h"

#include "core/util/DateTimeUtils.h"

namespace net {

using engine::Json;

FIELDS(EventData, id, priority, start, end)
FIELDS(EventsResponse, data)

EventData EventData::FromNow(const std::string& id, std::int64_t duration, int priority) {
    std::int64_t now = core::DateTimeUtils::GetCurrentTime();
    // Seconds go in and milliseconds come out: at 1000 a duration of 60 gives a start of 1000000
    // and an end of 1060000.
    return {id, priority, now * 1000, (now + duration) * 1000};
}

void EventGameServer::GetEvents(Callback callback) {
    m_GetEventsCallback = std::move(callback);
    Server.Post(GameServerPostRequest<Json, EventsResponse>(
        "events.list.authorize", Json::Object({{"ts", true}}),
        [this](const EventsResponse& response) { OnGetEvents(response); }));
}

void EventGameServer::OnGetEvents(const EventsResponse& response) const {
    // The pointer leads into the response, which is gone soon after the callback returns. What is
    // needed longer must be copied.
    m_GetEventsCallback(response.hasData ? &response.data : nullptr);
}

}  // namespace net
