#include "flow/location/ParkLoader.h"

#include "core/types/GameConstants.h"
#include "flow/FadeManager.h"
#include "flow/SceneLoader.h"
#include "game/GameController.h"

namespace flow {

FIELDS(ParkLoader)

void ParkLoader::WhenCreated() {
    instance = this;
    game::GameController::OnGameReady.Add(this, &ParkLoader::LoadPictures);
    SceneLoader::OnSceneChanged.Add(this, &ParkLoader::OnSceneChanged);
}

void ParkLoader::LoadPictures() {
    auto wait = [] {
        if (SceneLoader* scenes = SceneLoader::Instance(); scenes && scenes->SceneLoadingScreen()) {
            scenes->SceneLoadingScreen()->ChangeLoadingMode(
                UISceneLoadingScreen::LoadingMode::Locations);
        }
    };
    locations.LoadAssetsToScene(wait, [](bool) { CloseLoadingScreen(); });
}

// After a level everything is still there.
void ParkLoader::OnSceneChanged(std::string previous, std::string) {
    if (previous == core::GameConstants::MATCH3_SCENE) {
        if (FadeManager* fade = FadeManager::Instance()) {
            fade->Fade(false, 0.1f);  // it has covered the park before the level
        }
        CloseLoadingScreen();
    }
}

void ParkLoader::CloseLoadingScreen() {
    SceneLoader* scenes = SceneLoader::Instance();
    if (scenes && scenes->SceneLoadingScreenOpened()) {
        scenes->SceneLoadingScreen()->CloseWindow();
    }
}

}  // namespace flow
