/*
 * Checks the game's balance and answers questions about it. WhenRead copies maxMatch3Levels into
 * _maxMatch3Levels, and the methods for last levels read and change only that copy, so lines added
 * by events never touch the list from the asset. Whether the game is in test mode or logs a
 * missing line depends on GeneralSettings.
 */
#include "settings/GameSettings.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "settings/GeneralSettings.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"

namespace settings {

using InviteType = GameSettings::InviteFriendsSettings::InviteType;

NAMES(InviteType, invitable_friends, share, native_invite_dialogue)
FIELDS(GameSettings::DefaultArrow, enable, maxLevel)
FIELDS(GameSettings::InviteFriendsSettings, inviteType, enableInviteFriends)
FIELDS(GameSettings::SharingInfo, enableShare, enableFBShare, enableMatch3Share, enableVelmShare,
       enableNativeShare, enableNativeShareSettingsWindow)
FIELDS(GameSettings::DealForFail, PackageIndex, BombsCount, DynamiteCount, WarheadsCount,
       LightningCount, HammerCount, price, time, moves)
FIELDS(GameSettings::SpeedUpPrice, timeLeft, priceValue)
FIELDS(GameSettings, maxHearts, oneHeartPrice, heartRecoveryTime, maxQuest, maxMatch3Levels,
       getMaxLevelFromServer, fueRecustomizationName, fueRecustomizationMatch3Level,
       fueRecustomizationBuildingName, fueHistoryPhotosName, fueHistoryPhotosMatch3Level,
       match3DefaultArrow, inviteFriendsSettings, sharingSettings, rewardDays,
       serverRelevantTimeForRewardDays, failDeals, speedUpPrices, useNextButtonInMatch3,
       skipEndButton, autoSelectUnlimBoosters, dynamicPassrateStep, disablePuzzle, ScreenNeverSleep,
       googlePlayButton, redirectToStoreInsteadInAppReviewIOS,
       redirectToStoreInsteadInAppReviewAndroid, memoryForUnload, minSupportedVersion,
       parallaxSettings, facebook_login_reward_coins, testFunctionality, gameUpdatesReward,
       korvaneIdReward, avatarsSettings)

std::string GameSettings::Fault() const {
    // Gives the first fault found, or an empty text when there is none. A price of 0 passes; -1
    // doesn't.
    const auto isBelowNothing = [](int price) { return price < 0; };
    return maxHearts < 1 || heartRecoveryTime < 1 ? "without lives nobody plays"
           : oneHeartPrice < 0 ||
                   std::ranges::any_of(speedUpPrices, isBelowNothing, &SpeedUpPrice::priceValue) ||
                   std::ranges::any_of(failDeals, isBelowNothing, &DealForFail::price)
               ? "a price can't be below nothing"
               : "";
}

bool GameSettings::IsTest() const {
    const auto& general = core::Settings::Get<GeneralSettings>();
    // The server's switch works in production too; the asset's own switch doesn't.
    return general.serverTestMode || (testFunctionality && !general.IsProductionBuild());
}

int GameSettings::GetMaxMatch3Level(core::Match3Type type, const std::string& key) const {
    if (auto* line = settings::FindLine(_maxMatch3Levels, type, key)) {
        return line->level;
    }
    // Only debug builds and players in debug mode log this. The 0 returned below means "unknown",
    // not "no levels".
    if (core::Settings::Get<GeneralSettings>().DebugMode()) {
        engine::Log::Error("Not Found max Match3 level");
    }
    return 0;
}

bool GameSettings::IsBeyondLast(core::Match3Type type, const std::string& key, int level) const {
    const int end = GetMaxMatch3Level(type, key);
    // The end is itself the first missing level: with 100, level 99 is still there and level 100
    // is beyond. Without the test for 0, an unknown line would count as ended at every level.
    return end > 0 && level >= end;
}

void GameSettings::AddMaxMatch3Level(core::Match3Type type, const std::string& key, int maxLevel) {
    // Doesn't look for a line with the same type and key, so adding one twice leaves two entries.
    // To move the end of a line that exists, use SetMaxMatch3Level.
    _maxMatch3Levels.push_back({type, key, maxLevel, 0});
}

void GameSettings::SetMaxMatch3Level(core::Match3Type type, const std::string& key, int maxLevel) {
    // A line that isn't there is left out silently; it has to be added first.
    if (auto* line = settings::FindLine(_maxMatch3Levels, type, key)) {
        line->level = maxLevel;
    }
}

int GameSettings::GetSpeedUpPrice(int timeLeft) const {
    // The first entry that isn't above the time left wins, which is why the list must run from the
    // longest time down. With entries for 3600 and 600 seconds, 700 seconds left costs the price
    // of 600, and 100 seconds left finds none and costs 0. In rising order, 600 would also catch
    // 4000.
    auto price = std::ranges::find_if(
        speedUpPrices, [timeLeft](const SpeedUpPrice& each) { return each.timeLeft <= timeLeft; });
    return price == speedUpPrices.end() ? 0 : price->priceValue;
}

}  // namespace settings
