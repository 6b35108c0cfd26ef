#pragma once

#include <memory>
#include <vector>

#include "events/EventGameServer.h"
#include "events/EventItem.h"

namespace events {

class SpecialEventItem;
class SpecialEventSettings;

// Between the running events and their part of the save.
struct EventStorageHandler {
    // Those that ran when the game was saved. Their time may be over by now.
    static std::vector<std::unique_ptr<EventItem>> Load(const SpecialEventSettings& settings);

    // What is known of this very time that it runs: it was over, and its end has been put off.
    static void LoadEvent(EventItem& event, const EventGameServer::EventData& planned);

    static void Save(const std::vector<SpecialEventItem*>& events);
};

}  // namespace events
