#pragma once

#include "sdk/core/EventData.h"
#include "sdk/requests/ServerRequest.h"

namespace sdk {

// Sends one event, which says each time anew when it is sent.
class AnalyticsRequest : public ServerRequest<engine::Json> {
public:
    AnalyticsRequest(std::string url, EventData event);

    const EventData& Event() const { return _eventData; }

protected:
    engine::HttpRequest CreateWebRequest() const override;

private:
    std::string _url;
    EventData _eventData;
};

}  // namespace sdk
