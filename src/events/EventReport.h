#pragma once

#include "analytics/DTOSpecialEvent.h"

namespace events {

class EventItem;

// For statistics. Whoever reports something of an event adds what it knows:
//
//     analytics::DTOSpecialEvent report = EventReport::Of(item, EventReport::Upgrade);
//     report.rewards = {{"Coins", 30}};
//     EventReport::Send(report);
struct EventReport {
    static constexpr const char* Upgrade = "Upgrade";
    static constexpr const char* ReceivedReward = "ReceivedReward";

    static analytics::DTOSpecialEvent Of(const EventItem& event, const char* action);
    static void Send(const analytics::DTOSpecialEvent& report);
};

}  // namespace events
