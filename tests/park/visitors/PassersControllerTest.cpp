#include "park/visitors/PassersController.h"

#include <gtest/gtest.h>

#include "engine/scene/Time.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"
#include "park/paths/WaypointsManager.h"
#include "tests/park/WrittenPark.h"

namespace park {

class PassersControllerTest : public testing::Test, protected WrittenPark {
protected:
    PassersControllerTest() {
        WritePaths("gate 0 0, to tree\ntree 500 0\nroof 500 0, up 300\n");
        Write("park/people/Guest.scene", R"(guest: at 0 0
  + BaseCharacter
  + MovementController pathfinderName Meadow
  + MainCharacterAI
)");
        WritePeople(
            "    - Ada park people/Guest\n    - Bo park people/Guest\n"
            "    - Cleo park people/Guest\n");
        Write("park/CharacterActionsScriptableObjects/Visit.asset", R"(IdleObject
  stage
    - stageName visit, weight 1
      action
        - GoToNamedPointNode pointName tree, Speed 2
        - GoToAndDeleteNode pointName gate, Speed 2
)");
        Write("settings/PassersData/Guests.asset", R"(PassersDataBase
  countOnScene 2.7 2
  delay 3 3
  data
    - PassersData characterName Ada
      logicCollection
        - Visit
      spawnCollection
        - gate
    - PassersData characterName Bo
      logicCollection
        - Visit
      spawnCollection
        - gate
    - PassersData characterName Cleo
      conditions
        - BuildingCompliteNode buildingName castle
      spawnCollection
        - gate
)");
        guests = Open("  guests: PassersController Guests\n").Find<PassersController>();
    }

    void Seconds(double seconds) { world.Steps(engine::Time::StepsFor(seconds)); }

    engine::Ref<PassersController> guests;
};

TEST_F(PassersControllerTest, LetsThemComeOneByOneAndOthersWhenTheyLeave) {
    guests->Init();
    Seconds(2.9);
    EXPECT_EQ(guests->Count(), 0);
    Seconds(0.2);
    EXPECT_EQ(guests->Count(), 1);
    int most = 0;
    bool hasLeft = false;
    for (int i = 0; i < 60; ++i) {
        Seconds(0.5);
        EXPECT_FALSE(Characters::FindCharacter("Cleo"));
        most = std::max(most, guests->Count());
        hasLeft = hasLeft || (most == 2 && guests->Count() < 2);
    }
    EXPECT_EQ(most, 2);
    EXPECT_TRUE(hasLeft);
}

TEST_F(PassersControllerTest, LetsNobodyInWhileASceneOrALevelPlays) {
    guests->Init();
    guests->Object().SetActive(false);
    Seconds(7);
    EXPECT_EQ(guests->Count(), 0);
    guests->Object().SetActive(true);
    Seconds(7);
    EXPECT_GT(guests->Count(), 0);
}

}  // namespace park
