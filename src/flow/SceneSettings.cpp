#include "flow/SceneSettings.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "flow/SceneLoader.h"
#include "game/GameController.h"
#include "story/graph/ActionManager.h"

namespace flow {

using ui::WindowState;

FIELDS(SceneSettings::LocationsRange, first, end)
FIELDS(SceneSettings, defaultScene, sceneName, locationsRange, chapters, bundles, actionsFolder,
       questsDatabase, waypoints, buildingsSettings)
FIELDS(BundleSceneSettings, sceneAsset)

void SceneSettings::ChangeScene() {
    UISceneLoadingScreen* screen = SceneLoader::Instance()->SceneLoadingScreen();
    if (!screen || screen->IsWindowCompletelyOpen()) {
        ChangeBehindScreen();
        return;
    }
    // One that is closing opens again as soon as it is closed.
    auto changeWhen = [this](engine::Wait wait) {
        core::InvokeHelper::Invoke(engine::IfAlive(this, &SceneSettings::ChangeScene),
                                   std::move(wait));
    };
    engine::Ref<UISceneLoadingScreen> waited = screen;
    if (screen->CurrentState == WindowState::CloseAnimation) {
        changeWhen(engine::Until(
            [waited] { return waited->CurrentState != WindowState::CloseAnimation; }));
        return;
    }
    SceneLoader::Instance()->ShowSwitchSceneScreen();
    changeWhen(engine::Until([waited] { return waited->IsWindowCompletelyOpen(); }));
}

void SceneSettings::ChangeBehindScreen() {
    SceneLoader& loader = *SceneLoader::Instance();
    if (story::ActionManager* scenes = story::ActionManager::Instance()) {
        scenes->SceneChanging(true);
        SceneLoader::OnSceneChanged.Add(scenes, &story::ActionManager::SceneChanged);
    }
    loader.UpdateBundles();
    game::GameController::Instance()->SoftReset(game::Start::NewScene);
    core::InvokeHelper::Invoke(engine::IfAlive(this, &SceneSettings::LoadScene),
                               engine::Until([scenes = engine::Ref(&loader)] {
                                   return scenes->InitialBundlesLoader().AllBundlesLoaded();
                               }));
}

void SceneSettings::LoadScene() {
    SceneLoader::Instance()->Load(sceneName, LoadSceneMode::Single);
}

bool BundleSceneSettings::Available() const {
    return Scenes::IsLoaded(sceneName) ||
           assets::AssetBundlesLoader::Instance()->IsAssetBundleLoaded(sceneAsset.bundle);
}

void BundleSceneSettings::LoadScene() {
    if (Available()) {
        SceneSettings::LoadScene();
    } else {
        SceneLoader::Instance()->LoadSceneBundle(
            [self = engine::Ref(this)] { self->SceneSettings::LoadScene(); });
    }
}

}  // namespace flow
