#include "flow/SceneLoader.h"

#include "account/FacebookActions.h"
#include "account/GameServer.h"
#include "account/LeftPark.h"
#include "account/Server.h"
#include "analytics/AnalyticsConstants.h"
#include "analytics/AnalyticsController.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "assets/bundles/BundlesStorage.h"
#include "assets/bundles/StreamingBundlesStorage.h"
#include "core/localization/Language.h"
#include "core/types/GameConstants.h"
#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "engine/base/IfAlive.h"
#include "engine/draw/Display.h"
#include "engine/scene/World.h"
#include "flow/DescribeDevice.h"
#include "flow/MemorySizeService.h"
#include "flow/SceneSounds.h"
#include "flow/loading/AssetBundleLanguageLoader.h"
#include "game/GameController.h"
#include "game/save/GlobalStorageController.h"
#include "net/platform/PrivacyPolicyUtils.h"
#include "sdk/account/KorvaneIdInitializer.h"
#include "sdk/core/BackOfficeInitializer.h"
#include "settings/GeneralSettings.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIUpdatePopup.h"

// The start; from scene to scene: SceneChanges.cpp.

namespace flow {

using core::GameConstants;
using engine::IfAlive;
using engine::Ref;

FIELDS(SceneLoader, scenesSettings)
METHODS(SceneLoader, StartGame, CompleteLoginGame, HideSplashScreen, ShowSplashScreen,
        ShowLoadingScreen)

// What ships with the game is enough for a first start without a connection, and for one with a
// damaged list.
static void SeeToBundleList() {
    assets::AssetBundlesLoader& loader = *assets::AssetBundlesLoader::Instance();
    assets::BundlesStorage& known = *loader.ServerBundlesStorage;
    if (!std::filesystem::exists(known.GetFilePath()) || !known.LoadFromFile()) {
        const std::string shipped = loader.StreamingBundlesStorage->Serialize();
        known.Deserialize(shipped);
        known.SaveToFile(shipped);
    }
}

void SceneLoader::Init() {
    game::Place::guide = this;
    ui::UIMainController::queueRests = [] {
        return game::Place::IsLevel() && game::Place::IsBetweenBoth();
    };
    ui::UIMainController::isSceneOn = &story::ActionManager::Plays;
    story::ActionManager::OnQueueFinished.Add(
        this, [] { ui::UIMainController::Instance()->OpenNextSoon(); });
    assets::AssetBundlesLoader::TellOffline = &ui::UILostConnectionPopup::OpenPopupCheckConnection;
    OnSceneChanged.Add(this, [](std::string, std::string now) { PlaySoundsOf(now); });
    engine::World& world = engine::World::Current();
    world.KeepAcrossScenes(Object());
    LastSceneName = GameConstants::SPLASH_SCENE;
    core::Language::Init(std::make_unique<AssetBundleLanguageLoader>());
    core::Settings::Get<settings::GeneralSettings>().UpdateServerDebugMode();
    SeeToBundleList();
    world.activeSceneChanged.Add(this, &SceneLoader::ForgetSplashScene);
    game::GameController::OnChapterSwitchEvent.Add(this, &SceneLoader::UpdateBundles);
    account::Server::OnBundleListReady.Add(this, &SceneLoader::LoadInitialBundles);
    engine::Display::SetNeverSleeps(true);  // until the game's settings say otherwise
    account::FacebookActions::InitFbSdk();
    sdk::BackOfficeInitializer::InitBackOffice();
}

void SceneLoader::WhenQuitting() {
    game::Place::guide = nullptr;
    MonoSingleton::WhenQuitting();
}

// --- the player

void SceneLoader::StartGame() {
    constexpr float BundlesMegabytes = 50;
    MemorySizeService::CheckFreeMemory(BundlesMegabytes,
                                       IfAlive(this, &SceneLoader::AcceptPrivacyPolicy));
}

void SceneLoader::AcceptPrivacyPolicy() {
    net::PrivacyPolicyUtils::TryShowPrivacyPolicy(IfAlive(this, &SceneLoader::Login),
                                                  !game::DeviceSaves().HasFile());
}

// Both servers have the ten seconds together.
void SceneLoader::Login() {
    constexpr float PatienceSeconds = 10;
    _waitServer = true;
    core::InvokeHelper::Invoke(IfAlive(this, &SceneLoader::ForceLogin), PatienceSeconds);
    sdk::KorvaneIdInitializer::InitKorvaneId(IfAlive(this, &SceneLoader::OnKorvaneIdInitCompleted));
}

void SceneLoader::OnKorvaneIdInitCompleted() {
    account::GameServer& server = account::GameServer::Instance();
    if (_forceLogin) {
        server.UpdateAccountData();  // the game goes on with whoever was here last
    } else {
        account::LeftPark::FollowPlayer();  // the game may have ended before it came to that
    }
    server.Login(IfAlive(this, &SceneLoader::OnLogin),
                 [self = Ref(this)] { self->_waitServer = false; });
}

// A player who chooses between two saves may take longer, the server may not.
void SceneLoader::ForceLogin() {
    const bool isAsked = _waitServer || account::GameServer::Instance().IsLoadingSave();
    if (isLoggedIn || !isAsked) {
        return;
    }
    _waitServer = false;
    _forceLogin = true;
    account::LeftPark::FollowPlayer();
    if (!game::DeviceSaves().GetLocalSaves()) {
        game::DeviceSaves().GetNewLocalSaves();
    }
    OnLoadingReady.Add(this, [] { account::Server::CreateInstance(true).OfflineEnterGame(); });
}

void SceneLoader::OnLogin() {
    if (_forceLogin) {
        return;
    }
    _waitServer = false;
    isLoggedIn = true;
    account::GameServer& server = account::GameServer::Instance();
    if (server.GetAccount()->LinkingState == account::AccountLinkingState::NotLinked) {
        analytics::AnalyticsController::Call(&analytics::IEnterHandler::AppOpen,
                                             server.GetActualId());
    }
    OnLoadingReady.Add(
        this, [this] { CheckVersion([] { account::Server::CreateInstance(true).EnterGame(); }); });
}

// --- the version

void SceneLoader::CheckVersion(std::function<void()> callback) {
    account::GameServer& server = account::GameServer::Instance();
    ui::UIUpdatePopup::CheckVersion(server.GetMaxVersion(), server.GetLeastVersion(),
                                    [self = Ref(this), callback] {
                                        self->SendAnalytics();
                                        callback();
                                    });
}

void SceneLoader::SendAnalytics() {
    using analytics::AnalyticsController;
    AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence,
                              analytics::AnalyticsConstants::TUTORIAL_STEP_TUTORIAL_START);
    AnalyticsController::Call(&analytics::IEnterHandler::AccountEntered);
    const auto& build = core::Settings::Get<settings::GeneralSettings>();
    AnalyticsController::Call(
        &analytics::IEnterHandler::SendDeviceInfo,
        DescribeDevice(build.version, account::GameServer::Instance().GetActualId(),
                       build.serverTestMode));
}

// --- the bundles and the park

void SceneLoader::LoadInitialBundles() {
    using Mode = UISceneLoadingScreen::LoadingMode;
    SceneSettings* scene = MainSceneSettings();
    if (scene && !scene->Available()) {
        LoadSceneBundle([this] { LoadInitialBundles(); });
        return;
    }
    _initialBundlesLoader.LoadInitialBundles(
        [this] {
            ChangeLoadingMode(Mode::Resources);
            ContinueStartGame();
        },
        ShowMode(Mode::Default));
}

void SceneLoader::ContinueStartGame() {
    SceneSettings* scene = MainSceneSettings();
    CurrentSceneName = scene ? scene->sceneName : GameConstants::MAIN_SCENE;
    LoadSceneAsync(CurrentSceneName, LoadSceneMode::Additive, [self = Ref(this)] {
        return self->splashScene;
    }).Start();
}

}  // namespace flow
