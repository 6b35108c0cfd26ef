#pragma once

#include <optional>
#include <string>

#include "game/save/ProgressData.h"
#include "social/cups/CupSettings.h"

namespace social {

// What a cup shows.
struct CupProgress {
    int collectedPoints = 0;  // of the rank that is next, or of the last one
    int requiredPoints = 0;
    int rank = 0;  // so many are complete
    int totalPoints = 0;
};

// A rank that the player has reached and not been rewarded for.
struct CupReward {
    std::string cupId;
    int rank = 0;
    engine::Ref<game::ProductsPack> pack;
};

// Points fill the cups of the profile, rank by rank. Each rank has a present, which the profile's
// window hands out. All of it lies in the save.
struct CupController {
    static const std::vector<CupSettings::CupItem>& Cups();
    static const CupSettings::CupItem* GetCupItemById(const std::string& id);
    static game::ProgressData::CupData* GetCupDataById(const std::string& id);

    // The profile opens when a cup gets its first points, or a rank.
    static void AddPoints(const std::string& id, int pointsToAdd);
    static int GetTotalPoints(const std::string& id);
    static void ClearCupProgress(const std::string& id);  // as if it had never been filled

    static CupProgress GetCupProgress(const std::string& id);
    // As long as rewards wait, it is full at the oldest rank that has one.
    static CupProgress GetCupProgressBeforeRewardReceive(const std::string& id);

    static std::optional<CupReward> GetNextCupReward();
    static void ReceiveReward(const CupReward& reward);

    // "Cup_received", "Cup_upgrade", "Reward_received" or "Cup_tap", for statistics.
    static void Track(const std::string& action, const std::string& id);
    static void TrackOpen();  // of the profile, without a cup
};

}  // namespace social
