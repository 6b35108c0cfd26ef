#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "settings/ParallaxInfo.h"
#include "settings/levels/AdditionalMatch3Data.h"

namespace settings {

class ProfileAvatarsDatabase;

// The balance of the game as a whole, and what it offers at all.
class GameSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "GameSettings";

    // Lives. Times are seconds, prices are coins.
    int maxHearts = 5;
    int oneHeartPrice = 0;
    int heartRecoveryTime = 1800;

    // The story and the levels end here.
    std::string maxQuest;
    std::vector<settings::AdditionalMatch3Data> maxMatch3Levels;
    bool getMaxLevelFromServer = true;

    // Two tutorials of the park, each scheduled from a level on.
    std::string fueRecustomizationName;
    int fueRecustomizationMatch3Level = 0;
    std::string fueRecustomizationBuildingName;
    std::string fueHistoryPhotosName;
    int fueHistoryPhotosMatch3Level = 0;

    // The arrow that points at the level button.
    struct DefaultArrow {
        REFLECTED()
        bool enable = false;
        int maxLevel = 0;
    };
    DefaultArrow match3DefaultArrow;

    struct InviteFriendsSettings {
        enum class InviteType { invitable_friends, share, native_invite_dialogue };
        REFLECTED()
        InviteType inviteType = InviteType::invitable_friends;
        bool enableInviteFriends = false;
    };
    InviteFriendsSettings inviteFriendsSettings;

    // Which share buttons are shown.
    struct SharingInfo {
        REFLECTED()
        bool enableShare = false;
        bool enableFBShare = false;
        bool enableMatch3Share = false;
        bool enableVelmShare = false;
        bool enableNativeShare = false;
        bool enableNativeShareSettingsWindow = false;
    };
    SharingInfo sharingSettings;

    // Days of absence that earn a present. They count only while the server's time is known well
    // enough, to so many seconds.
    std::vector<int> rewardDays;
    int serverRelevantTimeForRewardDays = 0;

    // What is offered when the time of a level is up.
    struct DealForFail {
        REFLECTED()
        int PackageIndex = 0;
        int BombsCount = 0;
        int DynamiteCount = 0;
        int WarheadsCount = 0;
        int LightningCount = 0;
        int HammerCount = 0;
        int price = 0;
        float time = 0;
        int moves = 0;
    };
    std::vector<DealForFail> failDeals;

    // What it costs not to wait, from the longest time down.
    struct SpeedUpPrice {
        REFLECTED()
        int timeLeft = 0;
        int priceValue = 0;
    };
    std::vector<SpeedUpPrice> speedUpPrices;

    // Playing
    bool useNextButtonInMatch3 = false;
    bool skipEndButton = true;
    bool autoSelectUnlimBoosters = true;
    float dynamicPassrateStep = 0.1f;
    bool disablePuzzle = false;

    // The device and its store
    bool ScreenNeverSleep = false;
    bool googlePlayButton = false;
    bool redirectToStoreInsteadInAppReviewIOS = true;
    bool redirectToStoreInsteadInAppReviewAndroid = true;
    int memoryForUnload = 2050;  // megabytes; with less, a scene's bundles go when it is left
    int minSupportedVersion = 0;
    ParallaxInfo parallaxSettings;

    int facebook_login_reward_coins = 0;
    bool testFunctionality = false;  // without effect in production

    // Those who give them know their kinds.
    engine::Ref<engine::DataAsset> gameUpdatesReward;  // a GameUpdatesRewardController
    engine::Ref<engine::DataAsset> korvaneIdReward;    // a ProductsPack, for who signs in

    engine::Ref<ProfileAvatarsDatabase> avatarsSettings;

    bool IsTest() const;

    // The first level of a line that isn't there; 0 when nothing is known of it. Events add lines
    // of their own while the game runs.
    int GetMaxMatch3Level(core::Match3Type type, const std::string& key) const;
    // Whether the line ends before this level. One that nothing is known of never does.
    bool IsBeyondLast(core::Match3Type type, const std::string& key, int level) const;
    void AddMaxMatch3Level(core::Match3Type type, const std::string& key, int maxLevel);
    void SetMaxMatch3Level(core::Match3Type type, const std::string& key, int maxLevel);
    const std::vector<settings::AdditionalMatch3Data>& MaxMatch3Levels() const {
        return _maxMatch3Levels;
    }

    int GetSpeedUpPrice(int timeLeft) const;

    void WhenRead() override { _maxMatch3Levels = maxMatch3Levels; }
    std::string Fault() const;

private:
    std::vector<settings::AdditionalMatch3Data> _maxMatch3Levels;
};

}  // namespace settings
