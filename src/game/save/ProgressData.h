#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "game/save/BaseData.h"
#include "game/settings/SoftCurrencyType.h"
#include "match3/boosters/BoosterType.h"
#include "match3/levels/AdditionalMatch3Data.h"

namespace game {

// The part of the save that nearly everybody looks at: lives, currencies, boosters, levels. Times
// are seconds since 1970.
//
// The game counts currencies in live balances. The saved list takes them in when it is written;
// currencies that this version doesn't know rest there untouched.
class ProgressData : public BaseData {
    REFLECTED(BaseData)

    struct CurrencyData {
        REFLECTED()
        SoftCurrencyType type = SoftCurrencyType::Stars;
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
        std::string id;
        bool value = false;  // reported
    };
    struct DevToDev {  // what analytics counts in a day
        REFLECTED()
        std::int64_t lastSaveTime = 0;
        int coinsSpent = 0;
    };
    struct TeamData {
        REFLECTED()
        int teamId = 0;
        int badge = 0;
        std::int64_t rt = 0;  // when the player last asked for lives
    };

    static constexpr std::size_t BoosterKinds =
        static_cast<std::size_t>(match3::BoosterType::CrossRocket) + 1;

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
    std::vector<match3::AdditionalMatch3Data> additionalMatch3Levels;
    std::vector<CupData> cups;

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

    DevToDev devToDev;
    TeamData teamData;
    std::vector<std::string> b;  // more bundles to load at the start

    void Update() override;
    void Apply() override;
    void OnBeforeSerialize() { SaveBalances(); }
    void OnAfterDeserialize();

    // Live balances. Until the currencies' settings are loaded there are none.
    std::map<SoftCurrencyType, int>& Currency();
    void InitCurrency();
    void TryInitCurrency();
    bool HasCurrency(SoftCurrencyType type) const { return m_Currency.contains(type); }
    int GetCurrency(SoftCurrencyType type);
    void SetCurrency(int value, SoftCurrencyType type);  // of one that there is
    void AddCurrency(int value, SoftCurrencyType type);  // throws for one that there isn't
    int Stars() { return GetCurrency(SoftCurrencyType::Stars); }
    int Coins() { return GetCurrency(SoftCurrencyType::Coins); }
    int Materials() { return GetCurrency(SoftCurrencyType::Materials); }

    // Begins to count a currency that not every player has, with what was saved of it, else with
    // `value`. Dice tickets always begin anew.
    void SetHiddenCurrency(int value, SoftCurrencyType type);

    // The saved list. A save that isn't being played is judged by it.
    const std::vector<CurrencyData>& GetAllCurrency() const { return Currencys; }
    void InitListOfCurrencys();
    int GetRawCurrency(SoftCurrencyType type);
    bool HasRawCurrency(SoftCurrencyType type) const;
    int SavedCoins() { return GetRawCurrency(SoftCurrencyType::Coins); }
    int SavedDiceTickets() { return GetRawCurrency(SoftCurrencyType::DiceTickets); }
    void ResetCurrency(SoftCurrencyType type);
    void RemoveCurrency(SoftCurrencyType type);

    const std::vector<int>& GetBoosters() const { return Boosters; }
    int GetBooster(match3::BoosterType type) const;
    int AddBooster(match3::BoosterType type, int value);  // gives the new count
    bool HasAnyBooster() const;
    bool IsActiveUnlimBooster(match3::BoosterType type) const;
    void ActivateUnlimBooster(match3::BoosterType type, int duration);        // after what is left
    std::int64_t GetUnlimBoosterSecondsLeft(match3::BoosterType type) const;  // negative when over
    void ResetUnlimitedBooster(match3::BoosterType type);
    void ResetAllUnlimitedBoosters();

    // Null when there is no such line; with a type it is made then, at level 1.
    match3::AdditionalMatch3Data* GetMatch3Data(std::string_view key);
    match3::AdditionalMatch3Data& GetMatch3Data(const std::string& key, match3::Match3Type type);
    match3::AdditionalMatch3Data& AddMatch3Data(const std::string& key, match3::Match3Type type);

    void AddAdditionalBundle(const std::string& name);
    void RemoveAdditionalBundle(const std::string& name) { std::erase(b, name); }

    void SpendDevToDevCoins(int coins) { devToDev.coinsSpent += coins; }
    void ResetDevToDevStats() { devToDev = {}; }

    // A new random token: the save has been taken over from elsewhere.
    void UpdateSyncValue();

private:
    void TakeVersions();
    void SaveBalances();
    void AddConfiguredLines();
    CurrencyData* FindSaved(SoftCurrencyType type);

    std::map<SoftCurrencyType, int> m_Currency;
    std::vector<CurrencyData> Currencys;
};

}  // namespace game
