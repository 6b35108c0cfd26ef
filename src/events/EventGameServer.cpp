#include "events/EventGameServer.h"

#include "core/util/DateTimeUtils.h"
#include "settings/ConstantsNetwork.h"

namespace events {

using engine::Json;

class EventsResponse : public net::BaseServerResponse {
    REFLECTED(net::BaseServerResponse)
    std::vector<EventGameServer::EventData> data;
    bool hasData = false;  // an empty list is an answer, too

    void Read(const Json& reply) { hasData = reply["data"].IsList(); }
};

FIELDS(EventGameServer::EventData, id, priority, start, end)
FIELDS(EventsResponse, data)

EventGameServer::EventData EventGameServer::EventData::FromNow(const std::string& id,
                                                               std::int64_t duration,
                                                               int priority) {
    std::int64_t now = core::DateTimeUtils::GetCurrentTime();
    return {id, priority, now * 1000, (now + duration) * 1000};
}

void EventGameServer::GetEvents(Callback callback) {
    m_GetEventsCallback = std::move(callback);
    Server.Post(net::GameServerPostRequest<Json, EventsResponse>(
        settings::ConstantsNetwork::GET_EVENTS, Json::Object({{"ts", true}}),
        [self = engine::Ref(this)](const EventsResponse& response) {
            if (self) {
                self->m_GetEventsCallback(response.hasData ? &response.data : nullptr);
            }
        }));
}

}  // namespace events
