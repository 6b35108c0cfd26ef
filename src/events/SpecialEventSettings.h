#pragma once

#include <memory>
#include <string>
#include <vector>

#include "events/EventGameServer.h"
#include "events/EventItem.h"

namespace events {

// Events that run without the game server.
class OfflineEventSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    std::vector<EventGameServer::EventData> eventDatas;

    std::vector<EventGameServer::EventData> GetEvents() const;  // but for those that run already
};

// All live events that there are. Which of them run, and when, says the game server.
class SpecialEventSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:SpecialEventsSettings";

    int sleepTimeForUpdate = 300;  // seconds away after which the server is asked again; -1: never
    engine::Refs<EventItem> items;
    engine::Ref<OfflineEventSettings> offlineEvents;

    // A copy, to be run; null when there is no such event.
    std::unique_ptr<EventItem> GetItem(const std::string& id) const;
};

}  // namespace events
