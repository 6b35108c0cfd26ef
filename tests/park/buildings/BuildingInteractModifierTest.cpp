#include "park/buildings/BuildingInteractModifier.h"

#include <gtest/gtest.h>

#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"
#include "story/graph/ActionManager.h"
#include "story/graph/ActionManagerExtention.h"
#include "tests/GameBundles.h"
#include "tests/StepUntil.h"

namespace park {

TEST(BuildingInteractModifier, CallsSomebodyWhoIsThere) {
    struct Park : GameBundles {
        Park() {
            Write("park/paths/Meadow.paths", "west 0 0, to east\neast 500 0\n");
            Write("park/Paths.asset", "WaypointsArraySO\n  array paths/Meadow\n");
            Write("park/people/Ada.scene", R"(Ada: at 0 0
  + BaseCharacter characterName Ada
  + MovementController pathfinderName Meadow
  + MainCharacterAI
)");
            Write("park/People.asset",
                  "CharacterAssetDataBase\n  waypointsDataBase Paths\n  assetDatas\n"
                  "    - Ada park people/Ada\n");
            // The deed that may never be done has all the weight.
            Write("park/BuildingInteractScriptableObjects/tower.asset", R"(IdleObject
  stage
    - stageName come, weight 1
      action
        - GoToNamedPointNode pointName west, Speed 2
        - PauseNode Duration 5
    - stageName never, weight 10
      condition
        - BuildingCompliteNode buildingName castle
      action
        - GoToNamedPointNode pointName west, Speed 2
)");
            Write("park/scenes/Park.scene", R"(park: Characters People
  tower: at 0 0
    + BuildingInteractGoToModifier objectName tower, pointName east, directionToLook 2, targets Bo Ada
)");
            LoadBundles();
            park = &engine::Assets::Get<engine::Template>("park:scenes/Park")->Make();
            story::ActionManager::CreateInstance(true);
            story::ActionManagerExtention::Folder = [] {
                return assets::AssetPlace{"", "park", ""};
            };
        }
        ~Park() { story::ActionManagerExtention::Folder = nullptr; }
        engine::Ref<engine::SceneObject> park;
    } park;
    BaseCharacter& ada = *Characters::CreateCharacterInScene("Ada", {}, 0, Characters::Idle::On);
    park.park->Find<BuildingInteractModifier>()->StartInteract();
    EXPECT_TRUE(StepUntil([&] { return ada.GetPosition().x > 4.9f; }, 5));
    EXPECT_TRUE(StepUntil([&] { return std::abs(ada.GetRotation() - 270) < 1; }, 3));
}

}  // namespace park
