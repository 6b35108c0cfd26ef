#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/util/GameEventArgs.h"
#include "core/util/MonoSingleton.h"
#include "core/util/ReadyEvent.h"
#include "core/util/ValueChangedArgs.h"
#include "game/products/ProductsPackStorage.h"
#include "game/save/StorageController.h"
#include "game/save/UserData.h"
#include "settings/ResourceManager.h"
#include "settings/boosters/BoostersSettings.h"
#include "settings/boosters/LevelBoostersSettingsPack.h"

namespace match3 {
class Slot;
}  // namespace match3
namespace settings {
struct LevelReward;
}  // namespace settings
namespace ui {
class AnimationObject;
}  // namespace ui

namespace game {

enum class IgnoreSave { No, Yes };    // Yes: it is written with the next save
enum class InvokeUpdate { No, Yes };  // No: the counters on the screen don't follow yet

// The middle of the game: it starts it, brings it to what was saved, and owns what the player owns.
// Lives, currencies, boosters and levels change through here alone:
//
//     GameController::Instance()->AddHearts(1);
//
// Each of those has its own .cpp. Nothing is saved unless it says so; it is written with the next
// save.
class GameController : public core::MonoSingleton<GameController> {
    REFLECTED(core::MonoSingleton<GameController>)

    // --- start, scenes, pause

    static inline core::ReadyEvent OnGameReady;  // the save was read and applied
    static bool GameStarted() { return OnGameReady.IsReady(); }

    core::GameEventDelegate<core::GameEventArgs>
        ProgressLoaded;  // also when it is read, but not yet applied
    static inline engine::Event<std::string> OnSceneLoaded;  // its loading screen is gone
    engine::Event<> OnMainSceneLoaded;                       // once: then it forgets who listened
    engine::Event<bool> OnMatch3Completed;                   // back in the park; whether it was won
    engine::Event<> OnSoftReset;                             // another save has been taken over

    engine::Ref<settings::BoostersSettings> BoostersSettings;
    engine::Ref<settings::LevelBoostersSettingsPack> LevelBoosterSettings;
    ProductsPackStorage* ProductPackStorage();  // null when there is none

    std::int64_t AbsenceTimeInSeconds = 0;  // from the last save to this start
    bool InitLoad = false;                  // the first loading screen has ended

    ProgressData& GetProgress() const { return StorageController::Instance()->Progress(); }
    bool IsProgressLoaded() const;
    void ResetAbsenceTime() { AbsenceTimeInSeconds = 0; }

    // Has the save read anew. Whoever asks loads the scene again.
    void SoftReset();
    // A loading screen has ended.
    void FullCompleteLoading();
    void AddReturnBonus(int rewardDay, double absenceTotalDays);

    static bool HasPush();  // the player has chosen
    static bool PushEnabled();
    static void SetPushEnabled(bool enabled);
    void EnablePushNotifications();
    void DisablePushNotifications();

    // Before players type what others will read.
    static void InitBadFordFilter();
    // Awaits BaseCharacter: the register of the park's characters.

    // Animated objects of the park, in the order in which they came. They register themselves.
    void AddAnimationObject(ui::AnimationObject& object);
    void RemoveAnimationObject(ui::AnimationObject& object);
    std::vector<ui::AnimationObject*> GetAnimationObjectByName(const std::string& name) const;
    ui::AnimationObject* GetFirstAnimationObjectByName(const std::string& name) const;
    void ClearAnimationObjList() { _animationObjects.clear(); }

    // "2d 3h", "3h 20m" or "20m 5s", in the player's language.
    static std::string GetFormatTime(int seconds);

    // --- lives; times are seconds

    core::GameEventDelegate<core::ValueChangedArgs<int>> HeartsChanged;
    engine::Event<> OnLoseLife;
    engine::Event<bool> OnIsInfiniteLivesChange;  // also when they last longer

    int GetHearts() const { return GetProgress().Hearts; }
    int MaxHearts() const;
    void SetMaxHearts(int count);  // until the save is read anew
    bool IsHeartsLimitReached() const { return GetHearts() >= MaxHearts(); }
    void AddHearts(int count);  // never beyond the most
    void RefillHearts() { AddHearts(MaxHearts() - GetHearts()); }
    void RemoveOneHeart();

    // An attempt at a level has failed. Whether it cost a life.
    bool TrySubstractHeart();

    std::int64_t GetHeartRecoveryTimeLeft() const;  // until the next life; negative when overdue
    // `fullTime` is when all will be back.
    bool IsWaitingForNextHeart(std::int64_t& fullTime) const;

    bool IsInfiniteLives() const { return isInfiniteLives; }
    void UseInfinityLives(int seconds);  // after what is left
    std::int64_t GetInfinityLivesTimeLeft() const;

    // --- currencies

    engine::Event<core::SoftCurrencyType, core::ValueChangedArgs<int>> OnCurrencyChanged;
    engine::Event<> OnUpdateCurrencyChanged;  // any of them may have changed

    int GetCurrency(core::SoftCurrencyType type) const { return GetProgress().GetCurrency(type); }
    int GetCoins() const { return GetCurrency(core::SoftCurrencyType::Coins); }
    int GetStars() const { return GetCurrency(core::SoftCurrencyType::Stars); }
    bool HasCurrency(core::SoftCurrencyType type) const { return GetProgress().HasCurrency(type); }
    bool HasCurrencyAmount(int count, core::SoftCurrencyType type) const;
    static bool IsSpecialCurrency(int currency) {
        return currency > 999;
    }  // it belongs to an event

    // The amount may be negative; nothing is checked.
    void AddCurrency(int amount, core::SoftCurrencyType type, IgnoreSave ignoreSave,
                     InvokeUpdate invokeUpdate);
    void SubstractCurrency(int count, core::SoftCurrencyType type);

    // These throw std::invalid_argument for a negative amount. Trying fails when there isn't so
    // much.
    void AddCurrency(int amount, core::SoftCurrencyType type);
    void AddCurrencyWithoutUpdate(int amount, core::SoftCurrencyType type);
    bool TrySubstractCurrency(int amount, core::SoftCurrencyType type);
    bool TrySubstractCurrencyWithoutUpdate(int amount, core::SoftCurrencyType type);
    bool TrySubstractStarsFromArea(int amount, const std::string& areaKey);

    void SetCurrency(int value, core::SoftCurrencyType type);
    void SetZeroCurrency(core::SoftCurrencyType type);
    void ResetCurrency(core::SoftCurrencyType type);

    void AddCoins(int amount, IgnoreSave ignoreSave, InvokeUpdate invokeUpdate);
    void AddStars(int amount, IgnoreSave ignoreSave);

    // These save.
    void AddRewardCoins(int amount);
    void AddRewardCurrency(int amount, core::SoftCurrencyType type);
    bool TryAddRewardFBCoins(int amount);  // once in a player's life
    bool TrySpendCoins(int amount);

    void InvokeCurrencyChanged(core::SoftCurrencyType type,
                               const core::ValueChangedArgs<int>& change);
    void UpdateCurrencyChanged() { OnUpdateCurrencyChanged(); }

    // --- boosters

    int GetBoosterCount(core::BoosterType type) const { return GetProgress().GetBooster(type); }
    std::map<core::BoosterType, int> GetBoosters() const;  // those that statistics ask for
    bool IsAnyBoosterExists() const { return GetProgress().HasAnyBooster(); }
    bool IsBoosterLocked(core::BoosterType type) const;
    void AddBooster(core::BoosterType type, int amount);

    // Those for the next level.
    void SelectBooster(core::BoosterType type);
    void DeselectBooster(core::BoosterType type) { std::erase(_selectedBoosters, type); }
    bool IsBoosterSelected(core::BoosterType type) const;  // and there is one
    bool IsAnyBoosterSelected() const { return !_selectedBoosters.empty(); }
    void ClearSelectedBoosters() { _selectedBoosters.clear(); }

    // For a time they cost nothing.
    bool IsActiveUnlimitedBooster(core::BoosterType type) const;
    void ActivateUnlimBooster(core::BoosterType type, int seconds);
    int GetUnlimBoosterSecondsLeft(core::BoosterType type) const;
    void ResetUnlimitedBooster(core::BoosterType type);
    void ResetAllUnlimitedBoosters() { GetProgress().ResetAllUnlimitedBoosters(); }

    void UseBooster(core::BoosterType type, match3::Slot* target);

    // One price for them all: the usual one, or what was agreed. False when the player hasn't so
    // many coins.
    bool TryBuy3Boosters(core::BoosterType type, int count,
                         const std::string& sourceId = "boosters",
                         std::optional<int> agreedPrice = {});

    // --- levels. The main line is of the type Default, with an empty key.

    core::GameEventDelegate<core::ValueChangedArgs<int>> Mathc3LevelChanged;  // of the main line

    bool wasLoadedFromMatch3 = false;  // the game was closed in the middle of a level
    int sessionAttempts = 9;           // levels won or lost since the start; 9 is none

    // A level was opened, and its first move was made. Whoever ends a level says so too.
    bool IsMatch3Entered() const { return GetProgress().Match3Entered; }
    void Match3Entered(bool entered) { GetProgress().Match3Entered = entered; }
    bool IsMatch3LevelWasStarted() const { return GetProgress().Match3LevelStarted; }
    void Match3LevelStarted(bool started) { GetProgress().Match3LevelStarted = started; }

    // The next one to play. Lines that nobody knows yet begin at 1.
    int GetMatch3Level() const { return GetProgress().Match3Level; }
    int GetMatch3Level(const std::string& key, core::Match3Type type) const;
    void SetMatch3Level(int level);
    settings::AdditionalMatch3Data* GetMatch3Data(const std::string& key) const;
    settings::AdditionalMatch3Data& GetMatch3Data(const std::string& key,
                                                  core::Match3Type type) const;

    // Attempts that failed at the level that is next. By the key alone: -1 for an unknown line.
    int GetMatch3Fails() const { return GetProgress().Fails; }
    int GetMatch3Fails(const std::string& key) const;
    int GetMatch3Fails(const std::string& key, core::Match3Type type) const;
    void SetMatch3Fails(const std::string& key, int fails);
    void SetMatch3Fails(const std::string& key, core::Match3Type type, int fails);
    int GetWinningStreakValue() const { return GetProgress().WinningStreak; }
    int GetLosingStreakValue() const { return GetProgress().LosingStreak; }

    // The level that LevelLoadController names was won. Call it once, then save.
    void CompleteMatch3Level(const std::vector<settings::LevelReward>& rewards);
    void AddMatch3Level();
    void SetDynamicPassrate(const std::string& key, core::Match3Type type, bool win);
    void QuitMatch3Level();  // back to the park

    // --- tests, story, what the player has typed

    static inline engine::Event<> OnChapterSwitchEvent;

    std::string GetABTestGroupId() const;
    int GetABTestVariant() const;
    void OnChapterSwitch();
    bool IsAnyAreaUnlocked() const;  // of the animals

    std::string GetUserInput(std::string_view key) const;  // empty when there is none
    void SetUserInput(const std::string& key, const std::string& text);
    const std::vector<UserData::UserInput>& GetUserInputDict() const { return _userInput; }
    void SetUserInputDict(std::vector<UserData::UserInput> all) { _userInput = std::move(all); }

    void Init() override;
    void WhenStarted() override;
    void EachStep() override;
    void WhenPaused(bool paused) override;
    void WhenQuitting() override;

private:
    void WhenBundlesAreThere(void (GameController::*begin)());
    void OnStart();
    void Reset();
    void GameStart();
    void OnStartAfterReset();
    void ReportStep(int number);
    void ReportBalance();
    void ChargeInterruptedLevel();
    void CompleteInterruptedLevel();
    void OnSceneChanged(std::string previous, std::string next);
    void EnterPark();
    void CompleteLoading();
    void CheckForReturnBonus();
    void CountDays();

    void UpdateHearts();
    void ClampHeartTime();
    void UpdateInfinityLives();
    void SetIsInfiniteLives(bool infinite);
    void CheckInfinityLifeTime();

    void AddBoostersReward();
    void AdvancePlayedLine();
    void ReportLevelSet() const;

    void InitABTesting();
    void EventsABTesting(const std::vector<std::string>& serverIds);
    void GetMaxLevelFromServer();
    void CountLevels();
    void InitMaxLevel();

    int additionalHearts = 0;
    bool isInfiniteLives = false;
    bool _softReset = false;
    engine::Ref<ProductsPackStorage> productsPackStorage;
    std::vector<core::BoosterType> _selectedBoosters;
    std::vector<UserData::UserInput> _userInput;
    std::vector<engine::Ref<ui::AnimationObject>> _animationObjects;
};

}  // namespace game
