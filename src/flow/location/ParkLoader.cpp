#include "flow/location/ParkLoader.h"

#include "core/types/GameConstants.h"
#include "flow/FadeManager.h"
#include "flow/SceneLoader.h"
#include "flow/location/LocationAssetManager.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "park/buildings/LocationController.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestSystem.h"

namespace flow {

FIELDS(ParkLoader)

static const game::StartStep createLocations(game::GameStart::CreateLocations, [](game::Start) {
    if (SceneSettings* scene = SceneLoader::MainSceneSettings()) {
        park::LocationController::CreateInstance(true).ReadConfig(scene->BuildingsSettings());
    }
});

static void LoadPark() {
    if (ParkLoader* park = ParkLoader::Instance()) {
        park->LoadLocationAssets();
    }
}
static const game::StartStep loadAtStart(game::GameStart::LoadLocationAssets,
                                         [](game::Start) { LoadPark(); });
static const game::ParkStep loadOnEntry(game::ParkEntry::LoadLocationAssets, LoadPark);

void ParkLoader::WhenCreated() {
    instance = this;
    game::GameController::OnChapterSwitchEvent.Add(this, &ParkLoader::OnChapterSwitch);
    SceneLoader::OnSceneChanged.Add(this, &ParkLoader::OnSceneChanged);
}

void ParkLoader::LoadLocationAssets() {
    if (_inited) {
        HideLoadingScreen();
    } else {
        Load({});
    }
}

void ParkLoader::LoadLocationAssets(int chapter) {
    Load(chapter);
}

void ParkLoader::OnChapterSwitch() {
    if (story::Chapter* chapter = story::QuestSystem::Instance()->GetCurrentChapter()) {
        LoadLocationAssets(chapter->LocationIndex);
    }
}

static void PauseStory(bool paused) {
    if (story::ActionManager* manager = story::ActionManager::Instance()) {
        manager->Pause(paused);
    }
}

void ParkLoader::Load(std::optional<int> chapter) {
    _inited = true;
    PauseStory(true);
    auto loaded = [self = engine::Ref(this)](bool) {
        if (self) {
            self->OnAssetsLoad();
        }
    };
    locations.LoadAssetsToScene(&ParkLoader::ShowLoadingScreen, loaded, chapter);
}

void ParkLoader::OnAssetsLoad() {
    if (LocationAssetManager* scene = LocationAssetManager::Instance()) {
        scene->LinkBuildings();
    }
    HideLoadingScreen();
    PauseStory(false);
}

// It covers the park before a level.
void ParkLoader::OnSceneChanged(std::string previous, std::string) {
    FadeManager* fade = FadeManager::Instance();
    if (fade && previous == core::GameConstants::MATCH3_SCENE) {
        fade->Fade(false, 0.1f);
    }
}

void ParkLoader::ShowLoadingScreen() {
    SceneLoader* scenes = SceneLoader::Instance();
    if (scenes && scenes->SceneLoadingScreen()) {
        scenes->SceneLoadingScreen()->ChangeLoadingMode(
            UISceneLoadingScreen::LoadingMode::Locations);
    }
}

// Unless it hides already that this park gives way to another one.
void ParkLoader::HideLoadingScreen() {
    SceneLoader* scenes = SceneLoader::Instance();
    if (scenes && scenes->SceneLoadingScreenOpened() && !scenes->IsLoading()) {
        scenes->SceneLoadingScreen()->CloseWindow();
    }
}

}  // namespace flow
