#include "game/GameController.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOBalance.h"
#include "assets/AssetBundlesHelper.h"
#include "assets/text/BadWordController.h"
#include "core/localization/Language.h"
#include "core/localization/TimeFormatManager.h"
#include "core/types/GameConstants.h"
#include "core/util/Constants.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/UIConstants.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Clock.h"
#include "engine/base/Preferences.h"
#include "engine/draw/Display.h"
#include "flow/SceneLoader.h"
#include "flow/location/LocationAssetManager.h"
#include "game/products/PendingGrant.h"
#include "game/products/ProductsConstants.h"
#include "game/save/RepairSaveManager.h"
#include "game/settings/RemoteConfig.h"
#include "mainscreen/UIGameWindow.h"
#include "mainscreen/UIMissingForNDaysPopup.h"
#include "match3/levels/DynamicDifficultyController.h"
#include "net/gameserver/ReliableTimeUtility.h"
#include "ui/windows/UIMainController.h"

namespace game {

FIELDS(GameController)

using analytics::AnalyticsController;
using engine::Log;

void GameController::Init() {
    engine::World::Current().KeepAcrossScenes(Object());
}

void GameController::WhenStarted() {
    WhenBundlesAreThere(&GameController::OnStart);
}

void GameController::WhenBundlesAreThere(void (GameController::*begin)()) {
    if (flow::SceneLoader* scenes = flow::SceneLoader::Instance()) {
        scenes->InitialBundlesLoader().OnLoaded.Add(this, begin);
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
    StorageController::CreateInstance(true);
    // Awaits CrashReportController: load its settings and Init() them.
    BoostersSettings = assets::AssetBundlesHelper::GetBoosterSettings("", "BoosterSettings");
    LevelBoosterSettings =
        assets::AssetBundlesHelper::GetLevelBoosterSettingsPack("", "LevelBoostersSettingsPack");
    engine::Display::SetNeverSleeps(settings::ResourceManager::GetGameSettings().ScreenNeverSleep);
    Reset();
    GameStart();

    // What follows finds a game that is ready. Each of these controllers is a field of this class.
    // Awaits IapController: create it across scenes; ReadAdditionalProductsData().
    // Awaits SpecialOffersController: SpecialOffers is a new one.
    // Awaits EventController: a new one over GameServer's EventServer and an EventStorageHandler;
    // Init() it with the special events' settings.
    // Awaits LocationController: Locations->LoadLocationAssets().
    flow::SceneLoader::OnSceneChanged.Add(this, &GameController::OnSceneChanged);
    // Awaits BaseCharacter: LoadStartCharactersIdles().
    // Awaits NotificationsController: a new one, in place of that from Reset().
    InitABTesting();
    InitMaxLevel();
    // Awaits AppStorePaymentSystem: ProcessPromotedPurchases().
    ReportBalance();
    // Awaits TooltipsController: without HasPush(), and with a level beyond that of its
    // TooltipPushEnable, SetPushEnabled(true).
    ProgressLoaded({});
    settings::ResourceManager::GetGameSettings().CheckForGameUpdates();
    // Awaits PuzzleSystem: create it, unless the settings have disablePuzzle.
}

// Makes what the park needs and brings it to what was saved. Each controller named here is a field
// of this class; those that exist once are created across scenes when there is none. "Scene
// changing" is ActionManager's IsSceneChanging: the player goes to another park scene.
void GameController::Reset() {
    StorageController& storage = *StorageController::Instance();
    storage.WaitForReapply = true;
    CountLevels();
    // Awaits BaseCharacter: forget all characters.
    Log::Info("GameController start {0}", engine::Clock::SinceStart());
    ReportStep(1);
    // Awaits JournalController: unless scene changing, Journal is a new one; ReadData().
    // Awaits NotificationsController: Notifications is a new one.
    // Awaits FUEController: FUE is a new one.
    // Awaits LocationController: Locations is a new one.
    ReportStep(2);
    storage.ReadAll();
    // It may be the save that was played so far: then it takes in what was earned since it was
    // written.
    storage.Progress().OnBeforeSerialize();
    ProgressLoaded({});
    // Awaits SocialServices: Init().
    // Awaits Achievements: create it.
    // Awaits ActionManager: unless scene changing, Stop() it when it runs.
    // Awaits QuestSystem: unless scene changing, Initialize().
    // Awaits AdvertisementManager: create it.
    // Awaits RequestsManager: create it, or empty its list.
    // Awaits AnimalAreaController: a new one; LoadFromQuestSystem().
    // Awaits BuildManager: create it; OnInit().
    // Awaits UINotificationController: a new one.
    ReportStep(3);
    // Awaits TrainingController: create it.
    // Awaits DailyBonusController: create it.
    // Awaits WaypointsManager: a new one over the park scene's graphs.
    storage.data->Apply();
    // Awaits QuestSystem: RunZeroQuests().
    // Awaits BuildManager: LoadBuildings().
    // Awaits TrackerData: unless it is 0, report its lastSessionData to the ISessionHandlers.
    ReportStep(4);
    // Awaits SharingManager: create it.
    ChargeInterruptedLevel();
    CompleteInterruptedLevel();
    AbsenceTimeInSeconds = core::DateTimeUtils::GetCurrentTime() - storage.GetLastSessionTime();
    // Awaits FacebookActions: when the player is logged in, EverLoginToFacebook is true; else
    // listen. A login is logged and sets that too, has the profile sent, counts in TrackerData and
    // is reported with the main level by ConnectToFacebook(); a logout by DisconnectFacebook().
    // Awaits UINotificationController: Init().
    OnUpdateCurrencyChanged();
    // Awaits TooltipsController: create it.
    ReportStep(5);
    // Awaits ActionManager: no repair while it runs, unless scene changing.
    RepairSaveManager().RepairSave();
    storage.SpawnSavedCharacters();
    // Awaits ActionManager: its OnQueueStarted leads to DisableCharacters(), at once when it runs,
    // its OnQueueFinished to EnableCharacters().
    storage.WaitForReapply = false;
    // Awaits Match3AnalyiticsController: create it.
    match3::DynamicDifficultyController::CreateInstance(true);
    // Awaits TeamsController: load its settings once; unless scene changing, Init() with the
    // account's id and GameServer.
    // Awaits RatingController: load its settings and Init(), the next time ReInit().
    // Awaits ReferralsController: load its settings and Init() once.
    // Awaits PushNotificationsManager: Init() with the account's id.
    // Awaits CupController: make it once over "CupSettings".
    if (RemoteConfig::HasInstance()) {
        RemoteConfig::Instance()->Apply();
    }
    // Awaits SpecialOffersController: UpdateSpecialOfferNotificationOnDefaultLocation().
}

void GameController::GameStart() {
    OnGameReady.SetReady();
}

void GameController::ReportStep(int number) {
    AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence,
                              "GAMECONTROLLER_" + std::to_string(number));
}

void GameController::ReportBalance() {
    using analytics::IEnterHandler;
    // Awaits IAPHistory: isDepositor, whether it knows of a purchase.
    // Awaits FacebookActions: totalFriendsCount is its GetFacebookFriendsCount().
    // Awaits TrackerData: AddSession().
    AnalyticsController::Call(&IEnterHandler::Balance, {.levelId = GetMatch3Level(),
                                                        .currency = GetProgress().Currency(),
                                                        .booster = GetBoosters()});
    AnalyticsController::Call(&IEnterHandler::Registration);
    AnalyticsController::Call(&IEnterHandler::Disconnect);
    AnalyticsController::Call(&IEnterHandler::Connect);
    AnalyticsController::Call(&IEnterHandler::Login);
    AnalyticsController::Call(&IEnterHandler::UserProfile, "", 1);
}

// --- another save takes the place of this one

void GameController::SoftReset() {
    // Awaits EventController: unless scene changing, Clear() it.
    // Awaits ActionManager: this line unless scene changing.
    PendingGrant::SettleAll();  // they belong to the save that goes
    additionalHearts = 0;
    if (ui::UIMainController* windows = ui::UIMainController::Instance()) {
        windows->AutoCloseAllWindow();
    }
    if (auto* window = mainscreen::UIGameWindow::Find()) {
        window->ShowHUD();
        // Awaits UIEventNotificationController: unless scene changing, remove all notifications.
    }
    StorageController::Instance()->WaitForReapply = true;
    ClearAnimationObjList();
    OnGameReady.SetUnready();
    _softReset = true;
}

void GameController::OnStartAfterReset() {
    _softReset = false;
    Reset();
    // Awaits EventController: Restart().
    // Awaits LocationController: LoadLocationAssets().
    // Awaits BaseCharacter: LoadStartCharactersIdles().
    InitABTesting();
    InitMaxLevel();
    GameStart();
    OnSoftReset();
}

// --- scenes

void GameController::OnSceneChanged(std::string previous, std::string next) {
    if (previous == core::GameConstants::SPLASH_SCENE) {
        return;
    }
    if (_softReset) {
        WhenBundlesAreThere(&GameController::OnStartAfterReset);
        return;
    }
    if (flow::SceneLoader::IsMainScene(next)) {
        EnterPark();
    }
    Log::Info("is after winning: {0}", GetWinningStreakValue());
    if (previous == core::GameConstants::MATCH3_SCENE && flow::SceneLoader::IsMainScene(next)) {
        // Awaits TooltipsController: ShowTooltip().
        OnMatch3Completed(GetWinningStreakValue() > 0);
    }
    // Awaits CameraController: Disable() it for a level.
    // Awaits ActionManager: Pause(true) for a level.
    // Awaits BaseCharacter: DisableCharactersGO() for a level.
}

void GameController::EnterPark() {
    // Awaits CameraController: Enable().
    // Awaits ActionManager: Pause(false).
    // Awaits BaseCharacter: EnableCharactersGO().
    if (auto* park = flow::LocationAssetManager::Instance()) {
        park->ShowAssets(true);
    }
    // Awaits LocationController: LoadLocationAssets().
    if (IsProgressLoaded()) {
        StorageController::Instance()->WaitForReapply = false;
    }
    ClearSelectedBoosters();
    OnMainSceneLoaded.RaiseLast();
    // Awaits QuestSystem: UpdateFromLoadScene().
    if (auto* window = mainscreen::UIGameWindow::Find()) {
        window->UpdateMatch3Button();
    }
    // Awaits BaseCharacter: MoveCameraToMainCharacter().
    // Awaits EventController: UpdateEvents().
    // Awaits SpecialOffersController: UpdateSpecialOfferNotificationOnDefaultLocation().
}

void GameController::FullCompleteLoading() {
    const std::string& scene = engine::World::Current().ActiveScene().Name();
    if (flow::SceneLoader::IsMainScene(scene)) {
        CompleteLoading();
    }
    OnSceneLoaded(scene);
}

void GameController::CompleteLoading() {
    // Awaits FUEController: unless ActionManager runs, TryShowScheduledFUE(), and the first time,
    // while InitLoad is false, RepairSaveManager's RepairFUE().
    InitLoad = true;
    // Awaits DailyBonusController: only when its settings have oldDailyBonus; with newDailyBonus,
    // unless ActionManager runs, RefreshBonusSystem().
    CheckForReturnBonus();
    Log::Info("FullCompleteLoading");
}

// A present for who has been away for days.
void GameController::CheckForReturnBonus() {
    const settings::GameSettings& settings = settings::ResourceManager::GetGameSettings();
    if (!settings.IsTest() &&
        !net::ReliableTimeUtility::CheckRelevantTime(settings.serverRelevantTimeForRewardDays)) {
        return;
    }
    std::int64_t& away = GetProgress().MST;
    if (away == 0) {
        away = StorageController::Instance()->GetLastSessionTime();
    }
    const std::int64_t now = core::DateTimeUtils::GetCurrentTime();
    const double days = static_cast<double>(now - away) / 86400;
    auto earned =
        std::ranges::find_if(settings.rewardDays, [days](int each) { return days > each; });
    if (earned == settings.rewardDays.end()) {
        away = now;
    } else {
        AddReturnBonus(*earned, days);
    }
    ResetAbsenceTime();
}

void GameController::AddReturnBonus(int rewardDay, double absenceTotalDays) {
    using Popup = mainscreen::UIMissingForNDaysPopup;
    if (auto* popup =
            ui::UIMainController::FindWindow<Popup>(core::UIConstants::POPUP_MISSING_N_DAYS)) {
        popup->Init(rewardDay);
        popup->absenceTotalDays = absenceTotalDays;
        popup->OpenWindowInQueue();
    }
}

// --- while it runs

void GameController::EachStep() {
    if (GameStarted()) {
        UpdateInfinityLives();
        UpdateHearts();
        CountDays();
    }
}

// What statistics count in a day, by UTC.
void GameController::CountDays() {
    constexpr int Day = 24 * 60 * 60;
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
        // Awaits TrackerData: lastSessionData is the whole seconds of game time since the start.
        StorageController::Instance()->SaveAll(FromMatch3::Yes);
        // Awaits NotificationsController: ScheduleAllLocalNotifications().
    } else {
        CheckInfinityLifeTime();
        // Awaits NotificationsController: CancelAllLocalNotifications().
    }
    // Awaits EventController: OnPause(paused).
    // Awaits SpecialOffersController: OnPause(paused).
}

// --- the rest

void GameController::InitBadFordFilter() {
    assets::BadWordController::CreateInstance(true);
}

bool GameController::IsProgressLoaded() const {
    return StorageController::HasInstance() && StorageController::Instance()->isReady;
}

ProductsPackStorage* GameController::ProductPackStorage() {
    if (!productsPackStorage) {
        auto* loader = assets::AssetBundlesLoader::Instance();
        productsPackStorage = loader->GetSettingsAsset<ProductsPackStorage>(
            core::Constants::COMMON_SETTINGS_BUNDLE_NAME, "",
            ProductsConstants::PRODUCTS_PACK_STORAGE);
    }
    return productsPackStorage;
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

void GameController::OnChapterSwitch() {
    // Awaits LocationController: LoadLocationAssets() of the current chapter's LocationIndex.
    // Awaits QuestData: currentChapter is that chapter's id, currentDay 1.
    OnChapterSwitchEvent();
}

bool GameController::IsAnyAreaUnlocked() const {
    return std::ranges::any_of(StorageController::Instance()->data->areaData.areas,
                               &AreaData::SAreaData::unlocked);
}

// --- what the player has typed

std::string GameController::GetUserInput(std::string_view key) const {
    auto* input = engine::FindIn(_userInput, key, &UserData::UserInput::key);
    return input ? input->name : "";
}

void GameController::SetUserInput(const std::string& key, const std::string& text) {
    if (auto* input = engine::FindIn(_userInput, key, &UserData::UserInput::key)) {
        input->name = text;
    } else if (!key.empty()) {
        _userInput.push_back({key, text});
        StorageController::Instance()->SaveAll(FromMatch3::No);
    }
}

static const engine::BeginAnew notReady([] { GameController::OnGameReady.SetUnready(); });

}  // namespace game
