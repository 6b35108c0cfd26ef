#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/types/BaseData.h"
#include "core/types/BoosterType.h"
#include "core/types/SoftCurrencyType.h"
#include "engine/base/FindIn.h"
#include "game/achievements/AchievementIds.h"
#include "settings/levels/AdditionalMatch3Data.h"
#include "settings/levels/LevelLists.h"

namespace game {

// The part of the save that nearly everybody looks at: lives, currencies, boosters, levels. Times
// are seconds since 1970.
//
// The game counts currencies in live balances. The saved list takes them in when it is written;
// currencies that this version doesn't know rest there untouched.
class ProgressData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct CurrencyData {
        REFLECTED()
        core::SoftCurrencyType type = core::SoftCurrencyType::Stars;
        int value = 0;
    };
    struct CupData {
        REFLECTED()
        std::string id;
        int points = 0;
        int rank = 0;
        int totalPoints = 0;
        int rewardsReceived = 0;
    };
    struct AchievementData {
        REFLECTED()
        AchievementIds id = AchievementIds::CompleteTutorial;
        bool value = false;  // the platform's games service knows it
    };
    struct DevToDev {  // what analytics counts in a day
        REFLECTED()
        std::int64_t lastSaveTime = 0;
        int coinsSpent = 0;
    };
    struct GivenUpPark {  // when the player chose this one; another device may still have it
        REFLECTED()
        std::string syncValue;
        std::int64_t saveTime = 0;
    };
    struct TeamData {
        REFLECTED()
        int teamId = 0;
        int badge = 0;
        std::int64_t rt = 0;  // when the player last asked for lives
    };

    static constexpr std::size_t BoosterKinds =
        static_cast<std::size_t>(core::BoosterType::CrossRocket) + 1;

    ProgressData();

    int Hearts = 0;
    bool gdpr = false;  // the privacy policy was shown

    // Levels. The main line is the one of Match3Level; the others have an entry each.
    int Match3Level = 1;  // the next one
    int Fails = 0;
    bool Match3LevelStarted = false;  // a move was made, and the level hasn't ended
    bool Match3Entered = false;
    std::string mk;   // key and kind of the line played last
    std::string mlt;  // "EventWithOwnCurrency"
    std::string s;    // the park scene; empty for the default one
    int rt = 0;       // the park's rating
    std::vector<settings::AdditionalMatch3Data> additionalMatch3Levels;
    std::vector<CupData> cups;
    // Of a level that is won but still shows so: they aren't counted yet.
    std::vector<settings::LevelReward> wonRewards;

    // Lives on their way, and the time in which they aren't counted.
    bool WaitingForNextHeart = false;
    std::int64_t NextHeartRecoveryTime = 0;
    std::int64_t InfinityLivesStartTime = 0;
    std::int64_t InfinityLivesFinishTime = 0;

    std::int64_t SaveTime = 0;
    std::int64_t MST = 0;  // from when on the player counts as away

    int WinningStreak = 0;
    int LosingStreak = 0;
    float dynamicPassrateParametr = 0.5f;

    // Friends, gifts given once, achievements. The first five are unused.
    bool UsedMessegesEver = false;
    int InviteFriendsAttemtsCount = 0;
    int LastLevelWithInviteFriends = 0;
    int LastLevelWithFacebookReminder = 0;
    int FacebookReminderAttemtsCount = 0;
    int LevelsInRowWithOutFail = 0;
    int LastLevelCompleted = 0;
    bool EverLoginToFacebook = false;
    bool GiveFBGift = false;
    bool GiveKRIDGift = false;
    bool EverFollowUs = false;
    bool AppIsRated = false;

    // Versions
    int BuildNumber = 0;          // of the game that wrote the save
    int MinSupportedVersion = 0;  // older games can't load it
    int MaxBundleVersion = 0;     // the newest content that the player has had
    int MaxDefaultLevel = 0;      // the server's limit to the main line

    std::int64_t LastSaveDate = 0;  // on the server, as it counts; not saved
    std::int64_t LastRateAppShowDate = 0;
    std::int64_t NextRateAppShowDate = 0;
    int CompletedQuestCount = 0;  // not saved

    std::vector<std::string> ScheduledFUEs;  // tutorials that wait for their moment

    // By BoosterType. BoostersTime tells until when each is free.
    std::vector<int> Boosters;
    std::vector<int> BoostsUsedCounter;
    std::vector<std::int64_t> BoostersTime;

    std::vector<AchievementData> CompletedAchievements;

    // Which save this is, and whose
    std::string syncValue;
    std::string did;
    std::string krid;
    std::string kruid;
    GivenUpPark givenUp;

    DevToDev devToDev;
    TeamData teamData;
    std::vector<std::string> b;  // more bundles to load at the start

    void Update() override;
    void Apply() override;
    void OnBeforeSerialize() { SaveBalances(); }
    void OnAfterDeserialize();
    // What lasts for some time lasts no longer for a clock that was put back, and no shorter: as
    // long as it did when the game was saved last.
    void KeepWhatWasLeft();

    // Live balances. Until the currencies' settings are loaded there are none.
    std::map<core::SoftCurrencyType, int>& Currency();
    void InitCurrency();
    void TryInitCurrency();
    bool HasCurrency(core::SoftCurrencyType type) const { return m_Currency.contains(type); }
    int GetCurrency(core::SoftCurrencyType type);
    void SetCurrency(int value, core::SoftCurrencyType type);  // of one that there is
    void AddCurrency(int value, core::SoftCurrencyType type);  // throws for one that there isn't
    int Stars() { return GetCurrency(core::SoftCurrencyType::Stars); }
    int Coins() { return GetCurrency(core::SoftCurrencyType::Coins); }
    int Materials() { return GetCurrency(core::SoftCurrencyType::Materials); }

    // Begins to count a currency that not every player has, with what was saved of it, else with
    // `value`.
    void SetHiddenCurrency(int value, core::SoftCurrencyType type);

    // The saved list. A save that isn't being played is judged by it.
    const std::vector<CurrencyData>& GetAllCurrency() const { return Currencys; }
    void InitListOfCurrencys();
    int GetRawCurrency(core::SoftCurrencyType type) const;
    bool HasRawCurrency(core::SoftCurrencyType type) const;
    int SavedCoins() const { return GetRawCurrency(core::SoftCurrencyType::Coins); }
    int SavedDiceTickets() const { return GetRawCurrency(core::SoftCurrencyType::DiceTickets); }
    void ResetCurrency(core::SoftCurrencyType type);
    void RemoveCurrency(core::SoftCurrencyType type);

    const std::vector<int>& GetBoosters() const { return Boosters; }
    int GetBooster(core::BoosterType type) const;
    int AddBooster(core::BoosterType type, int value);  // gives the new count
    bool HasAnyBooster() const;
    bool IsActiveUnlimBooster(core::BoosterType type) const;
    void ActivateUnlimBooster(core::BoosterType type, int duration);        // after what is left
    std::int64_t GetUnlimBoosterSecondsLeft(core::BoosterType type) const;  // negative when over
    void ResetUnlimitedBooster(core::BoosterType type);
    void ResetAllUnlimitedBoosters();

    // Null when there is no such line; with a type it is made then, at level 1.
    settings::AdditionalMatch3Data* GetMatch3Data(std::string_view key);
    settings::AdditionalMatch3Data& GetMatch3Data(const std::string& key, core::Match3Type type);
    settings::AdditionalMatch3Data& AddMatch3Data(const std::string& key, core::Match3Type type);

    void AddAdditionalBundle(const std::string& name);
    void RemoveAdditionalBundle(const std::string& name) { std::erase(b, name); }

    void SpendDevToDevCoins(int coins) { devToDev.coinsSpent += coins; }
    void ResetDevToDevStats() { devToDev = {}; }

    // A new random token: the save has been taken over from elsewhere.
    void UpdateSyncValue();
    // The player has chosen this park in place of the other one, and needn't be asked again.
    void GiveUp(const ProgressData& other) { givenUp = {other.syncValue, other.SaveTime}; }
    bool IsChosenOver(const ProgressData& other) const {
        return !other.syncValue.empty() && other.syncValue == givenUp.syncValue &&
               other.SaveTime <= givenUp.saveTime;
    }

private:
    // There were fewer kinds once. Of each new one the player gets some. The game asks for them
    // from its first step on, so this can't wait for the RepairSaveManager.
    void RepairBoosters();
    void TakeVersions();
    void SaveBalances();
    void AddConfiguredLines();
    CurrencyData* FindSaved(core::SoftCurrencyType type) {
        return engine::FindIn(Currencys, type, &CurrencyData::type);
    }

    std::map<core::SoftCurrencyType, int> m_Currency;
    std::vector<CurrencyData> Currencys;
};

}  // namespace game
