#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "core/util/GameEventArgs.h"
#include "core/util/MonoSingleton.h"
#include "core/util/ReadyEvent.h"
#include "game/Start.h"

namespace game {

class ProductsPackStorage;
class ProgressData;

// The middle of the game: it takes it through its turning points, at which features join by
// themselves (GameSteps.h), and tells everybody of them. What the player owns has classes of its
// own, in which each operation has the name that it has always had:
//
//     game/Lives.h                  Lives::Instance()->AddHearts(1)
//     game/Purse.h                  Purse::Instance()->TrySpendCoins(100)
//     game/Boosters.h               Boosters::Instance()->AddBooster(type, 3)
//     game/LevelLines.h             LevelLines::Instance()->GetMatch3Level()
//     game/save/SavePart.h          Saved<ProgressData>().Match3Level
//     game/settings/ABGroups.h      ABGroups::GetABTestGroupId()
//     match3/levels/LevelFlow.h     match3::QuitMatch3Level()
//     match3/levels/BoosterUse.h    match3::UseBooster(type, slot)
//     park/characters/Characters.h  Characters::GetCharacterByName("Nora")
//
// The first four are there as long as this is. Controllers that features bring, like the journal,
// are no fields here either: JournalController::Instance(). There is no second way to any of them.
class GameController : public core::MonoSingleton<GameController> {
    REFLECTED(core::MonoSingleton<GameController>)

    // --- its turning points

    static inline core::ReadyEvent OnGameReady;  // the save was read and applied
    static bool GameStarted() { return OnGameReady.IsReady(); }

    core::GameEventDelegate<core::GameEventArgs>
        ProgressLoaded;  // also when it is read, but not yet applied
    static inline engine::Event<std::string> OnSceneLoaded;  // its loading screen is gone
    engine::Event<> OnMainSceneLoaded;                       // once: then it forgets who listened
    engine::Event<bool> OnMatch3Completed;                   // back in the park; whether it was won
    engine::Event<> OnSoftReset;                             // another save has been taken over
    static inline engine::Event<> OnChapterSwitchEvent;

    // Has the save read anew. Whoever asks loads the scene again, and says why.
    void SoftReset(Start why);
    // A loading screen has ended.
    void FullCompleteLoading();
    void OnChapterSwitch();

    std::int64_t AbsenceTimeInSeconds = 0;  // from the last save to this start
    bool InitLoad = false;                  // the first loading screen has ended
    void ResetAbsenceTime() { AbsenceTimeInSeconds = 0; }

    // --- what everybody asks for

    static ProgressData& GetProgress();
    static bool IsProgressLoaded();
    static ProductsPackStorage* ProductPackStorage();  // null when there is none

    // What the player has typed; "name" is what they are called. Empty when there is none.
    static std::string GetUserInput(std::string_view key);
    static void SetUserInput(const std::string& key, const std::string& text);

    static bool HasPush();  // the player has chosen
    static bool PushEnabled();
    static void SetPushEnabled(bool enabled);
    static void EnablePushNotifications();
    static void DisablePushNotifications();

    // "2d 3h", "3h 20m" or "20m 5s", in the player's language.
    static std::string GetFormatTime(int seconds);
    // Before players type what others will read.
    static void InitBadFordFilter();

    void Init() override;
    void WhenStarted() override;
    void EachStep() override;
    void WhenPaused(bool paused) override;
    void WhenQuitting() override;

    void OnSceneChanged(std::string previous, std::string next);

private:
    void WhenBundlesAreThere(void (GameController::*begin)());
    void OnStart();
    void OnStartAfterReset();
    void CountDays();

    std::optional<Start> restart;  // with the next scene
};

}  // namespace game
