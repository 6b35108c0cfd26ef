#include "core/types/GameConstants.h"
#include "core/util/Constants.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/base/Device.h"
#include "flow/FadeManager.h"
#include "flow/SceneLoader.h"
#include "flow/UISceneLoadingScreen.h"
#include "flow/location/LocationAssetManager.h"
#include "game/Lives.h"
#include "game/Place.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "game/save/StorageController.h"
#include "mainscreen/UIGameWindow.h"
#include "match3/levels/Leaves.h"
#include "match3/levels/LevelFlow.h"
#include "settings/GameSettings.h"
#include "shop/UIMoreLivesPopUp.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestData.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

// The part of SceneLoader that takes the player from scene to scene.

namespace flow {

using core::GameConstants;
using core::UIConstants;
using engine::Log;
using game::FromMatch3;
using game::StorageController;
using Mode = UISceneLoadingScreen::LoadingMode;

// --- the scenes of the park

static std::shared_ptr<game::SaveUserData> SavedGameOrNone() {
    return game::DeviceSaves().GetLocalSaves();
}

SceneSettings* SceneLoader::MainSceneSettings() {
    SceneLoader* loader = Instance();
    if (!loader || !loader->scenesSettings) {
        return nullptr;
    }
    if (!loader->_mainSceneSettings) {
        auto save = SavedGameOrNone();
        loader->_mainSceneSettings =
            loader->scenesSettings->GetSceneSettings(save ? save->progressData.s : "");
    }
    return loader->_mainSceneSettings;
}

std::string SceneLoader::CurrentChapter() {
    auto save = SavedGameOrNone();
    std::string chapter = save ? save->Get<story::QuestData>().currentChapter : "";
    return chapter.empty() ? core::Constants::DEFAULT_CHAPTER : chapter;
}

bool SceneLoader::IsMainScene(const std::string& name) {
    SceneLoader* loader = Instance();
    return name == GameConstants::MAIN_SCENE ||
           (loader && loader->scenesSettings &&
            std::ranges::any_of(loader->scenesSettings->array, [&name](const SceneSettings* scene) {
                return scene && scene->sceneName == name;
            }));
}

void SceneLoader::ChangeMainScene(const std::string& sceneName) {
    StorageController::Instance()->SaveAll(FromMatch3::No);
    if (engine::Device::Memory() < core::Settings::Get<settings::GameSettings>().memoryForUnload) {
        _initialBundlesLoader.CreateUnloadSceneTasks();
    }
    _mainSceneSettings = scenesSettings->GetSceneSettings(sceneName);
    StorageController::Instance()->Progress().s =
        _mainSceneSettings->defaultScene ? "" : _mainSceneSettings->sceneName;
    _mainSceneSettings->ChangeScene();
}

void SceneLoader::LoadMainScene() {
    if (CurrentSceneName != GameConstants::MATCH3_SCENE) {
        return;  // the player has left the level already: two quick taps do so
    }
    UpdateBundles();
    if (SceneSettings* scene = MainSceneSettings()) {
        scene->LoadScene();
    }
}

// Who signs in where somebody else was gets a new park, and a moment later their own. What is on
// its way by then is given up: two that load at once leave none that can be played.
void SceneLoader::ReloadMainScene() {
    loading.Stop();
    loading = ReloadPark().Start();
}

engine::Routine SceneLoader::ReloadPark() {
    const auto bundlesLoad = [self = engine::Ref(this)] {
        return self->_initialBundlesLoader.IsBundlesLoading();
    };
    co_await engine::While(bundlesLoad);  // those of the save before
    _mainSceneSettings = nullptr;
    UpdateBundles();
    co_await engine::While(bundlesLoad);
    // Not as from a level back to the park below it: that one is of the old save.
    CurrentSceneName = MainSceneSettings()->sceneName;
    loading = {};
    MainSceneSettings()->LoadScene();
}

void SceneLoader::UpdateBundles() {
    _initialBundlesLoader.UpdateBundles(ShowMode(Mode::Resources), ShowMode(Mode::Default));
}

void SceneLoader::LoadSceneBundle(std::function<void()> loaded) {
    _initialBundlesLoader.LoadSceneBundle(ShowMode(Mode::Resources), std::move(loaded));
}

// --- one scene after the other

// The first scene is over as soon as there is another one.
void SceneLoader::ForgetSplashScene(std::string previous, std::string) {
    if (previous == GameConstants::SPLASH_SCENE) {
        Scenes::Unload(previous);
    }
}

// It stays below the level. Switched off before that is made, which else takes the park's camera
// and window for its own.
static void LeavePark() {
    if (auto* window = ui::MadeWindow<mainscreen::UIGameWindow>()) {
        window->HideHUDElements();
    }
    if (auto* park = LocationAssetManager::Instance()) {
        park->ShowAssets(false);
    }
}

void SceneLoader::Load(const std::string& name, LoadSceneMode mode) {
    if (loading.IsRunning()) {
        return;
    }
    _asyncProgress = 0;
    LastSceneName = std::exchange(CurrentSceneName, name);
    if (LastSceneName == GameConstants::MATCH3_SCENE) {
        StorageController::Instance()->WaitForReapply = true;
    }
    loading = SceneLoadingScreen() ? LoadBehindScreen(name, mode).Start()
                                   : LoadSceneAsync(name, mode, nullptr).Start();
}

engine::Routine SceneLoader::LoadBehindScreen(std::string name, LoadSceneMode mode) {
    engine::Ref<UISceneLoadingScreen> screen = SceneLoadingScreen();
    screen->SceneName = name;
    screen->LastSceneName = LastSceneName;
    screen->SwitchLoader(UIConstants::LOADING_SCREEN);
    screen->OpenWindow();
    co_await engine::Until([screen] { return screen->IsWindowCompletelyOpen(); });
    loading = LoadSceneAsync(name, mode, nullptr).Start();
}

engine::Routine SceneLoader::LoadSceneAsync(std::string name, LoadSceneMode mode, Condition wait) {
    if (wait) {
        co_await engine::While(wait);
    }
    if (LastSceneName == GameConstants::MATCH3_SCENE) {
        // The park has stayed below the level.
        co_await engine::Seconds(0.5);
        co_await engine::While(
            [self = engine::Ref(this)] { return self->_initialBundlesLoader.IsBundlesLoading(); });
        Scenes::Unload(GameConstants::MATCH3_SCENE);
        co_await engine::NextStep();
    } else {
        Log::Info("Start scene load");
        if (name == GameConstants::MATCH3_SCENE) {
            LeavePark();
        }
        _asyncProgress = 0;
        co_await engine::NextStep();
        Scenes::Load(name, mode);
        _asyncProgress = 1;
        co_await engine::NextStep();
        Log::Info("End scene load");
    }
    _asyncProgress = 1;
    loading = {};  // whoever hears that it is there may want the next one
    OnSceneChanged(LastSceneName, CurrentSceneName);
    // The park's own screen is closed as soon as its pictures are there.
    if (CurrentSceneName == GameConstants::MATCH3_SCENE && SceneLoadingScreen()) {
        SceneLoadingScreen()->CloseWindow();
    }
}

// --- levels

// A scene that has begun meanwhile waits for the window that led here, and comes first: in a level
// it would keep the player from leaving, and all that he wins from being saved.
void SceneLoader::TryStartMatch3(bool fromMatch3) {
    if (story::ActionManager::Plays()) {
        if (game::Place::IsLevel()) {
            match3::QuitMatch3Level();
        }
        return;
    }
    if (auto* park = ui::MadeWindow<mainscreen::UIGameWindow>()) {
        park->ShowHUD();
    }
    if (game::Lives::Instance()->GetHearts() > 0 ||
        match3::Leaves::ArePaidFor(game::Place::Level())) {
        StorageController::Instance()->SaveAll(fromMatch3 ? FromMatch3::Yes : FromMatch3::No);
        if (FadeManager* fade = FadeManager::Instance()) {
            constexpr float Seconds = 0.6f;
            fade->Fade(true, Seconds);
        }
        LoadMatch3();
        return;
    }
    if (auto* popup = ui::Window<shop::UIMoreLivesPopUp>()) {
        popup->OpenPopup([self = engine::Ref(this)](const core::PopupCallbackParameters& answer) {
            if (self && ui::MadeWindow<mainscreen::UIGameWindow>() &&
                answer.CallbackType == core::PopupCallbackType::Accepted) {
                self->TryStartMatch3(false);
            }
        });
    }
}

// From one level straight into the next. A second tap in the park finds one that still loads.
void SceneLoader::LoadMatch3() {
    if (CurrentSceneName != GameConstants::MATCH3_SCENE) {
        Load(GameConstants::MATCH3_SCENE, LoadSceneMode::Additive);
    } else if (Scenes::IsLoaded(GameConstants::MATCH3_SCENE)) {
        ReloadMatch3Scene();
    }
}

void SceneLoader::ReloadMatch3Scene() {
    ReloadLevel().Start();
}

engine::Routine SceneLoader::ReloadLevel() {
    engine::Ref<UISceneLoadingScreen> screen = SceneLoadingScreen();
    if (screen) {
        screen->OpenWindow();
        co_await engine::Until([screen] { return screen->IsWindowCompletelyOpen(); });
    }
    Scenes::Unload(GameConstants::MATCH3_SCENE);
    co_await engine::NextStep();
    co_await LoadSceneAsync(GameConstants::MATCH3_SCENE, LoadSceneMode::Additive, nullptr);
}

// --- the loading screen

UISceneLoadingScreen* SceneLoader::SceneLoadingScreen() {
    if (!sceneLoadingScreen) {
        sceneLoadingScreen = ui::Window<UISceneLoadingScreen>();
    }
    return sceneLoadingScreen;
}

bool SceneLoader::SceneLoadingScreenOpened() {
    UISceneLoadingScreen* screen = SceneLoadingScreen();
    return screen && !screen->IsWindowCompletelyClosed();
}

void SceneLoader::ShowLoadingScreen() {
    if (UISceneLoadingScreen* screen = SceneLoadingScreen()) {
        screen->OpenWindow();
        screen->ShowWindowImmediately();
        screen->SwitchLoader(UIConstants::FIRST_LOADING_SCREEN);
    }
}

void SceneLoader::ShowSwitchSceneScreen() {
    if (UISceneLoadingScreen* screen = SceneLoadingScreen()) {
        screen->LastSceneName = Scenes::Active();
        screen->SwitchLoader(UIConstants::LOADING_SCREEN);
        screen->OpenWindow();
    }
}

void SceneLoader::ChangeLoadingMode(Mode mode) {
    if (UISceneLoadingScreen* screen = SceneLoadingScreen()) {
        screen->ChangeLoadingMode(mode);
    }
}

std::function<void()> SceneLoader::ShowMode(Mode mode) {
    return [self = engine::Ref(this), mode] { self->ChangeLoadingMode(mode); };
}

}  // namespace flow
