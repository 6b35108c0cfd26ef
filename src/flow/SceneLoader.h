#pragma once

#include <functional>
#include <string>

#include "core/util/MonoSingleton.h"
#include "core/util/ReadyEvent.h"
#include "flow/Scenes.h"
#include "flow/ScenesArraySO.h"
#include "flow/UISceneLoadingScreen.h"
#include "flow/loading/InitialBundlesLoader.h"
#include "game/Place.h"

namespace flow {

// Takes the game from its first scene to the park, into levels and back. It sits in the first
// scene and outlives it.
//
// The start: the player is logged in while the splash screens are shown, at most for ten seconds;
// then the game goes on without the server. The list of bundles follows, the bundles, and the park.
class SceneLoader : public core::MonoSingleton<SceneLoader>, public game::Place::Guide {
    REFLECTED(core::MonoSingleton<SceneLoader>)

    // The previous and the new scene. A level lies over the park, which stays.
    static inline engine::Event<std::string, std::string>& OnSceneChanged = game::Place::Changed;

    engine::Ref<ScenesArraySO> scenesSettings;
    std::string LastSceneName;
    std::string CurrentSceneName;

    // Of the park's scene that the player is in; null without any settings of scenes.
    static SceneSettings* MainSceneSettings();
    static std::string CurrentChapter();  // of the story, as it was saved
    static bool IsMainScene(const std::string& name);
    static bool IsMainScene() { return IsMainScene(Scenes::Active()); }

    // --- the start

    void StartGame();
    void Login();

    // The first scene has shown what it wanted to show: the game may go on, and the park may open.
    void CompleteLoginGame() { OnLoadingReady.SetReady(); }
    void HideSplashScreen() { splashScene = false; }
    void ShowSplashScreen() { splashScene = true; }
    bool SplashScene() const { return splashScene; }
    core::ReadyEvent OnLoadingReady;

    void LoadInitialBundles();  // the list of bundles is there

    // --- from scene to scene

    void Load(const std::string& name, LoadSceneMode mode);  // one at a time, others are dropped
    void LoadMainScene();                                    // back from a level
    void ReloadMainScene();                                  // with another save
    void ChangeMainScene(const std::string& sceneName);

    void TryStartMatch3(bool fromMatch3);  // asks for lives when there are none
    void LoadMatch3();
    void ReloadMatch3Scene();

    void UpdateBundles();
    void LoadSceneBundle(std::function<void()> loaded);
    flow::InitialBundlesLoader& InitialBundlesLoader() { return _initialBundlesLoader; }

    // --- the loading screen

    bool IsLoading() const { return loading.IsRunning(); }
    UISceneLoadingScreen* SceneLoadingScreen();  // null when there is none
    bool SceneLoadingScreenOpened();             // or about to close
    void ShowLoadingScreen();
    void ShowSwitchSceneScreen();
    static float GetSceneLoadingProgressValue() { return _asyncProgress; }
    float GetBundlesLoadingProgressValue() { return _initialBundlesLoader.GetProgressValue(); }
    int GetBundlesTotalSize() { return _initialBundlesLoader.GetBundlesTotalSize(); }

    // --- what others ask for by game/Place.h

    bool IsParkScene(const std::string& scene) const override { return IsMainScene(scene); }
    const std::string& Destination() const override { return CurrentSceneName; }
    bool IsOnTheWay() override { return SceneLoadingScreenOpened(); }
    core::ReadyEvent& BundlesLoaded() override { return _initialBundlesLoader.OnLoaded; }
    void GoToLevel() override { TryStartMatch3(false); }
    void GoToPark() override { LoadMainScene(); }
    void GoToParkAnew() override { ReloadMainScene(); }

    void Init() override;
    void WhenQuitting() override;

private:
    using Condition = std::function<bool()>;

    void AcceptPrivacyPolicy();
    void OnKorvaneIdInitCompleted();
    void OnLogin();
    void ForceLogin();
    void CheckVersion(std::function<void()> callback);
    void SendAnalytics();
    void ContinueStartGame();

    void ChangeLoadingMode(UISceneLoadingScreen::LoadingMode mode);
    std::function<void()> ShowMode(UISceneLoadingScreen::LoadingMode mode);
    void ForgetSplashScene(std::string previous, std::string next);
    engine::Routine LoadBehindScreen(std::string name, LoadSceneMode mode);
    engine::Routine LoadSceneAsync(std::string name, LoadSceneMode mode, Condition wait);
    engine::Routine ReloadLevel();
    engine::Routine ReloadPark();

    static inline float _asyncProgress = 0;

    engine::Ref<UISceneLoadingScreen> sceneLoadingScreen;
    engine::Ref<SceneSettings> _mainSceneSettings;
    flow::InitialBundlesLoader _initialBundlesLoader;
    bool splashScene = true;
    engine::RoutineHandle loading;  // of the next scene, until it is there
    bool _waitServer = false;       // for its answer to the login
    bool _forceLogin = false;       // it came too late: this start goes on alone
    bool isLoggedIn = false;        // or it was settled that nobody can be
};

}  // namespace flow
