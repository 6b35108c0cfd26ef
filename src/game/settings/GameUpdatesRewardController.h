#pragma once

#include <cstdint>
#include <string>

#include "engine/data/DataAsset.h"

namespace game {

// Starts a live event, once, for players who come from an older version of the content.
class GameUpdatesRewardController : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    bool enabled = false;
    std::string eventId;
    std::int64_t eventDuration = 0;    // seconds
    int applicationBundleVersion = 0;  // for players who haven't had this version

    // To be run from now on, for so many seconds.
    static inline engine::Event<const std::string&, std::int64_t> OnStartEvent;

    static GameUpdatesRewardController* Find();  // null when there is none

    void Check();
    void StartEvent();
};

}  // namespace game
