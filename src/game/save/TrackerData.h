#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace game {

// The device, as it was when the game was last left.
struct TrackerClientDTO {
    REFLECTED()
    int i = 0;
    std::string v;  // of its operating system
    std::string n;  // its model
    std::string a;  // its number for advertisers
    std::string ua;
};

struct STracker {
    REFLECTED()
    std::string ip;
    int adsWatched = 0;               // also those that failed
    std::int64_t firstEntryTime = 0;  // the first start with this save
    int days = 0;                     // from then to the last start
    int sessionsCount = 0;
    int purchases = 0;
    int logins = 0;  // to the social network
    TrackerClientDTO pci;
};

// What those who bring players to the game want to know of them.
class TrackerData : public core::BaseData {
    REFLECTED(core::BaseData)

    int lastSessionData = 0;  // its length in seconds, until it is reported
    STracker adjustStats;
    std::vector<std::string> events;  // that were reported, and are so only once

    bool IsEventTracked(const std::string& key) const;
    void AddEvent(const std::string& key);  // at the end of this step
    void RemoveEvent(const std::string& key) { std::erase(events, key); }

    void AddSession();
    void AddLogin() { ++adjustStats.logins; }
    void AddAds() { ++adjustStats.adsWatched; }
    void AddPurchase() { ++adjustStats.purchases; }

    void Apply() override;
};

}  // namespace game
