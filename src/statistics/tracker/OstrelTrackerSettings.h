#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "statistics/tracker/TrackerEvent.h"

namespace statistics {

// Where the publisher's tracker is, and what it wants to hear of.
class OstrelTrackerSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "OstrelTrackerSettings";

    float UpdateTime = 15;  // seconds from one round of storing and sending to the next
    std::string host;
    std::string testHost;  // for builds that are no player's
    std::string logHost;   // ... and there, to have each record read and commented on
    std::vector<std::unique_ptr<TrackerEvent>> events;
};

}  // namespace statistics
