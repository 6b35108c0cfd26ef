#pragma once

#include <deque>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Ref.h"
#include "sdk/core/AnalyticsRequest.h"
#include "sdk/core/BanTimer.h"

namespace sdk {

// Sends the events of one queue, one after the other in their order. It begins when it is asked to
// and goes on as long as it gets anywhere; after a failure it rests, and the next who asks later
// has it try the same event again.
class EventSender : public engine::Referable {
public:
    using Fetch = std::function<std::vector<std::string>()>;
    using Delete = std::function<void(const EventData&, bool accepted)>;

    EventSender(std::string baseUrl, BanTimer banTimer, Fetch getNextEvents, Delete deleteEvent)
        : _baseUrl(std::move(baseUrl)),
          _banTimer(banTimer),
          _getNextEventsFunc(std::move(getNextEvents)),
          _deleteEventAction(std::move(deleteEvent)) {}

    void SendAllEvents();

private:
    void OnAnswer(const ServerOutcome& outcome);
    bool IsReachable() const;

    std::string _baseUrl;
    BanTimer _banTimer;
    Fetch _getNextEventsFunc;
    Delete _deleteEventAction;
    std::deque<std::shared_ptr<AnalyticsRequest>> _requests;  // the first one is on its way
    bool _isBusy = false;
};

}  // namespace sdk
