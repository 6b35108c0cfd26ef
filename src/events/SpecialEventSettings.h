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

// All live events that there are. Each is found by its file, which has the name of its id:
// content/events/NightPicnic.asset. Which of them run, and when, says the game server.
class SpecialEventSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:SpecialEventsSettings";
    static constexpr const char* Bundle = "events";

    int sleepTimeForUpdate = 300;   // seconds away after which the server is asked again; -1: never
    engine::Refs<EventItem> items;  // those that lie elsewhere
    engine::Ref<OfflineEventSettings> offlineEvents;

    // A copy, to be run; null when there is no such event.
    std::unique_ptr<EventItem> GetItem(const std::string& id) const;
    // For tools: it reads all of their files.
    std::vector<const EventItem*> ReadAll() const;

private:
    const EventItem* Find(const std::string& id) const;
};

}  // namespace events
