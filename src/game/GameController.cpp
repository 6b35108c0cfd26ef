#include "game/GameController.h"

#include "account/FacebookActions.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOBalance.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "assets/text/BadWordController.h"
#include "core/localization/Language.h"
#include "core/localization/TimeFormatManager.h"
#include "core/types/GameConstants.h"
#include "core/util/Constants.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Clock.h"
#include "engine/base/FindIn.h"
#include "engine/base/Preferences.h"
#include "engine/draw/Display.h"
#include "engine/scene/World.h"
#include "game/Boosters.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Place.h"
#include "game/Purse.h"
#include "game/products/PendingGrant.h"
#include "game/products/ProductsConstants.h"
#include "game/products/ProductsPackStorage.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "game/save/TrackerData.h"
#include "game/save/UserData.h"
#include "settings/GameSettings.h"
#include "ui/windows/UIMainController.h"

namespace game {

FIELDS(GameController)

using analytics::AnalyticsController;
using engine::Log;

void GameController::Init() {
    engine::World::Current().KeepAcrossScenes(Object());
    Object().Add<Lives>();
    Object().Add<Purse>();
    Object().Add<Boosters>();
    Object().Add<LevelLines>();
}

void GameController::WhenStarted() {
    WhenBundlesAreThere(&GameController::OnStart);
}

void GameController::WhenBundlesAreThere(void (GameController::*begin)()) {
    if (Place::guide) {
        Place::guide->BundlesLoaded().Add(this, begin);
    } else {
        (this->*begin)();
    }
}

void GameController::WhenQuitting() {
    OnGameReady.SetUnready();
    MonoSingleton::WhenQuitting();
}

// --- start

void GameController::OnStart() {
    Log::Info("GameController start {0}", engine::Clock::SinceStart());
    StartStep::RunAll(Start::First);
}

static const StartStep takeSettings(GameStart::TakeSettings, [](Start) {
    const bool never = core::Settings::Get<settings::GameSettings>().ScreenNeverSleep;
    engine::Display::SetNeverSleeps(never);
});

template <int Number>
static void Report(Start) {
    AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence,
                              "GAMECONTROLLER_" + std::to_string(Number));
}
static const StartStep reports[] = {{GameStart::Report1, Report<1>},
                                    {GameStart::Report2, Report<2>},
                                    {GameStart::Report3, Report<3>},
                                    {GameStart::Report4, Report<4>},
                                    {GameStart::Report5, Report<5>}};

static const StartStep tellSaveRead(GameStart::TellSaveRead,
                                    [](Start) { GameController::Instance()->ProgressLoaded({}); });

static const StartStep countAbsence(GameStart::CountAbsence, [](Start) {
    GameController::Instance()->AbsenceTimeInSeconds =
        core::DateTimeUtils::GetCurrentTime() - StorageController::Instance()->GetLastSessionTime();
});

static const StartStep ready(GameStart::Ready, [](Start why) {
    if (why == Start::First) {
        GameController::OnGameReady.SetReady();
    }
});

static const StartStep followScenes(GameStart::FollowScenes, [](Start why) {
    if (why == Start::First) {
        Place::Changed.Add(GameController::Instance(), &GameController::OnSceneChanged);
    }
});

static void ReportBalance() {
    using analytics::IEnterHandler;
    Saved<TrackerData>().AddSession();
    AnalyticsController::Call(
        &IEnterHandler::Balance,
        {.levelId = LevelLines::Instance()->GetMatch3Level(),
         .currency = GameController::GetProgress().Currency(),
         .booster = Boosters::Instance()->GetBoosters(),
         .totalFriendsCount = account::FacebookActions::GetFacebookFriendsCount(),
         .isDepositor = IAPHistory::Saved().IsDepositor()});
    AnalyticsController::Call(&IEnterHandler::Registration);
    AnalyticsController::Call(&IEnterHandler::Disconnect);
    AnalyticsController::Call(&IEnterHandler::Connect);
    AnalyticsController::Call(&IEnterHandler::Login);
    AnalyticsController::Call(&IEnterHandler::UserProfile, "", 1);
}

static const StartStep reportBalance(GameStart::ReportBalance, [](Start why) {
    if (why == Start::First) {
        ReportBalance();
    }
});

static const StartStep tellProgressLoaded(GameStart::TellProgressLoaded, [](Start why) {
    if (why == Start::First) {
        GameController::Instance()->ProgressLoaded({});
    }
});

static const StartStep readyAgain(GameStart::ReadyAgain, [](Start why) {
    if (why != Start::First) {
        GameController::OnGameReady.SetReady();
        GameController::Instance()->OnSoftReset();
    }
});

// --- another save or scene takes the place of this one

void GameController::SoftReset(Start why) {
    ResetStep::RunAll(why);
    StorageController::Instance()->WaitForReapply = true;
    OnGameReady.SetUnready();
    restart = why;
    if (Place::guide) {  // a scene that has come before waits no longer for its bundles
        Place::guide->BundlesLoaded().Remove(this, &GameController::OnStartAfterReset);
    }
}

static const ResetStep closeWindows(GameReset::CloseWindows, [](Start) {
    if (ui::UIMainController* windows = ui::UIMainController::Instance()) {
        windows->AutoCloseAllWindow();
    }
});

void GameController::OnStartAfterReset() {
    if (const auto why = std::exchange(restart, std::nullopt)) {
        StartStep::RunAll(*why);
    }
}

// --- scenes

void GameController::OnSceneChanged(std::string previous, std::string next) {
    using core::GameConstants;
    if (previous == GameConstants::SPLASH_SCENE) {
        return;
    }
    if (restart) {
        WhenBundlesAreThere(&GameController::OnStartAfterReset);
        return;
    }
    const bool isPark = Place::IsPark(next);
    if (isPark) {
        ParkStep::RunAll();
    }
    const int streak = LevelLines::Instance()->GetWinningStreakValue();
    Log::Info("is after winning: {0}", streak);
    if (previous == GameConstants::MATCH3_SCENE && isPark) {
        OnMatch3Completed(streak > 0);
    }
    if (next == GameConstants::MATCH3_SCENE) {
        LevelStep::RunAll();
    }
}

// Who joins meanwhile waits for the next time.
static const ParkStep tellListeners(ParkEntry::TellListeners, [] {
    GameController::Instance()->OnMainSceneLoaded.RaiseLast();
});

void GameController::FullCompleteLoading() {
    const std::string& scene = engine::World::Current().ActiveScene().Name();
    if (Place::IsPark(scene)) {
        ParkShownStep::RunAll();
        InitLoad = true;
        Log::Info("FullCompleteLoading");
    }
    OnSceneLoaded(scene);
}

// --- while it runs

void GameController::EachStep() {
    if (GameStarted()) {
        GetProgress().KeepWhatWasLeft();
        CountDays();
    }
}

// What statistics count in a day, by UTC.
void GameController::CountDays() {
    using engine::Clock::Day;
    ProgressData& progress = GetProgress();
    const std::int64_t now = core::DateTimeUtils::GetCurrentTime();
    if (now / Day > progress.devToDev.lastSaveTime / Day) {
        progress.ResetDevToDevStats();
    }
    progress.devToDev.lastSaveTime = now;
}

void GameController::WhenPaused(bool paused) {
    if (!GameStarted()) {
        return;
    }
    if (paused) {
        PauseStep::RunAll();
    } else {
        ReturnStep::RunAll();
    }
}

void GameController::OnChapterSwitch() {
    OnChapterSwitchEvent();
}

// --- the rest

ProgressData& GameController::GetProgress() {
    return Saved<ProgressData>();
}

bool GameController::IsProgressLoaded() {
    return HasInstance() && StorageController::HasInstance() &&
           StorageController::Instance()->isReady;
}

ProductsPackStorage* GameController::ProductPackStorage() {
    auto* loader = assets::AssetBundlesLoader::Instance();
    return loader->GetSettingsAsset<game::ProductsPackStorage>(
        core::Constants::COMMON_SETTINGS_BUNDLE_NAME, "", ProductsConstants::PRODUCTS_PACK_STORAGE);
}

void GameController::InitBadFordFilter() {
    assets::BadWordController::CreateInstance(true);
}

bool GameController::HasPush() {
    return engine::Preferences::Has(core::Constants::PushDisableKey);
}

bool GameController::PushEnabled() {
    return engine::Preferences::GetWhole(core::Constants::PushDisableKey) != 1;
}

void GameController::SetPushEnabled(bool enabled) {
    engine::Preferences::SetWhole(core::Constants::PushDisableKey, enabled ? 0 : 1);
    engine::Preferences::Flush();
}

void GameController::EnablePushNotifications() {
    SetPushEnabled(true);
    Log::Info("EnablePushNotifications");
}

void GameController::DisablePushNotifications() {
    SetPushEnabled(false);
    Log::Info("DisablePushNotifications");
}

std::string GameController::GetFormatTime(int seconds) {
    return seconds < 60
               ? engine::Format(core::Language::Get("TimerFormat.Minutes", "Common"), 0, seconds)
               : core::TimeFormatManager::FormatTime(core::TimeFrom::Days, seconds);
}

// --- what the player has typed

std::string GameController::GetUserInput(std::string_view key) {
    if (!IsProgressLoaded()) {
        return "";
    }
    auto* input = engine::FindIn(Saved<UserData>().userInputs, key, &UserData::UserInput::key);
    return input ? input->name : "";
}

void GameController::SetUserInput(const std::string& key, const std::string& text) {
    auto& inputs = Saved<UserData>().userInputs;
    if (auto* input = engine::FindIn(inputs, key, &UserData::UserInput::key)) {
        input->name = text;
    } else if (!key.empty()) {
        inputs.push_back({key, text});
        StorageController::Instance()->SaveAll(FromMatch3::No);
    }
    UserData::OnInputsChanged();
}

static const engine::BeginAnew notReady([] { GameController::OnGameReady.SetUnready(); });

}  // namespace game
