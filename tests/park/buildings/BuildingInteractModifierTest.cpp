/*
 * Writes a small park as text, opens it and checks that a building calls a character, who walks to
 * its point and turns. Paths, people and deeds must be written before Open(), which loads the
 * bundles and makes the scene.
 */
#include "park/buildings/BuildingInteractModifier.h"

#include <gtest/gtest.h>

#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"
#include "tests/StepUntil.h"
#include "tests/park/WrittenPark.h"

namespace park {

class BuildingInteractModifierTest : public testing::Test, protected WrittenPark {};

TEST_F(BuildingInteractModifierTest, CallsSomebodyWhoIsThere) {
    WritePaths("west 0 0, to east\neast 500 0\n");
    Write("park/people/Ada.scene", R"(Ada: at 0 0
  + BaseCharacter characterName Ada
  + MovementController pathfinderName Meadow
  + MainCharacterAI
)");
    WritePeople("    - Ada park people/Ada\n");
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
    engine::SceneObject& park = Open(R"(  tower: at 0 0
    + BuildingInteractGoToModifier objectName tower, pointName east, directionToLook 2, targets Bo Ada
)");
    // Ada must be in the scene before StartInteract(). Bo comes first among the targets but was
    // never created, and so has to be passed over.
    BaseCharacter& ada = *Characters::CreateCharacterInScene("Ada", {}, 0, Characters::Idle::On);
    park.Find<BuildingInteractModifier>()->StartInteract();
    // The point east at 500 is x 5 in the world, so 4.9 means she has all but arrived.
    EXPECT_TRUE(StepUntil([&] { return ada.GetPosition().x > 4.9f; }, 5));
    EXPECT_TRUE(StepUntil([&] { return std::abs(ada.GetRotation() - 270) < 1; }, 3));
}

}  // namespace park
