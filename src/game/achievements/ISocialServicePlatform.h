#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "game/achievements/AchievementsData.h"

namespace game {

enum class ByHand { No, Yes };

// A platform's games service, which shows players what they have achieved. A build for a phone
// brings its own, and sets Make before the game starts; that of this machine is
// tools/social/LocalAchievements.cpp.
class ISocialServicePlatform {
public:
    static inline std::function<std::unique_ptr<ISocialServicePlatform>()> Make;

    using Done = std::function<void(bool success)>;

    virtual ~ISocialServicePlatform() = default;

    virtual bool IsAuthenticated() const = 0;
    // By hand, it may ask who the player is; else only who was there the last time comes back.
    virtual void Authenticate(ByHand isManually, Done done) = 0;
    virtual void SignOut() = 0;
    virtual std::string GetLocalUserId() const = 0;

    virtual void ReportScore(std::int64_t score, const std::string& board, Done done) = 0;
    // One that it knows already is a success, too.
    virtual void ReportProgress(const AchievementsData::AchievementData& achievement,
                                Done done) = 0;
    virtual void ShowAchievements() = 0;
};

}  // namespace game
