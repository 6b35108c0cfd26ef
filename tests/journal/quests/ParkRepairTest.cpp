/*
 * Checks that ParkRepair makes up in the park for what complete quests should have done there. It
 * goes by the scenes of those quests: their nodes tell which building gets which look and which
 * character must not be culled. The fixture writes a small story, its scenes, two buildings and
 * one character. The tests then set quests complete, call Repair and look at the buildings or at
 * the character.
 */
#include "journal/quests/ParkRepair.h"

#include <gtest/gtest.h>

#include "park/buildings/LocationController.h"
#include "park/characters/Characters.h"
#include "park/culling/CharacterItem.h"
#include "story/quests/QuestSystem.h"
#include "tests/GameBundles.h"

namespace journal {

using park::Building;

// Each quest names the scene of its finish in onfinish, which is also the name of its .story file
// below.
constexpr const char* Story = R"(<story><mainstory><location id="Park">
<chapter id="training" locationindex="1"><day>
  <quest id="boards" questsOnStart="" questsOnFinish="gate" onfinish="boards"/>
  <quest id="gate" questsOnStart="" questsOnFinish="hut" onfinish="gate"/>
  <quest id="hut" questsOnStart="" questsOnFinish="" onfinish="hut"/>
</day></chapter></location></mainstory></story>)";

// Shared by both buildings: an untouched look, one in progress and one final. The tests go by
// these names.
constexpr const char* Steps = R"(
      steps
        - before Default
        - work Progress
        - 1 Final
)";

// A save from before these quests had scenes: the quests are complete, the park is a ruin.
class ParkRepairTest : public testing::Test, protected GameBundles {
protected:
    ParkRepairTest() {
        Write("settings/BuildingsSettings.asset", std::string("BuildingsSettings\n  building\n") +
                                                      "    - gate" + Steps + "    - hut" + Steps);
        // The phrases give the scenes their words: "gate becomes work" is a BuildingProgressNode
        // with BuildingName gate and ProgressSkin work.
        Write("settings/quests.xml", Story);
        Write("story/story.phrases",
              "$building becomes $look\n"
              "  BuildingProgressNode BuildingName $building, ProgressSkin $look\n"
              "$building gets a new look\n  BuildingCustomizeNode BuildingName $building\n");
        Write("story/ActionsScriptableObjects/boards.story", "gate becomes work\n");
        Write("story/ActionsScriptableObjects/gate.story", "gate gets a new look\n");
        Write("story/ActionsScriptableObjects/hut.story",
              "hut becomes work\nDisableCullingNode characterName Bo\n");
        Write("park/people/Bo.scene", "Bo:\n  + BaseCharacter characterName Bo\n");
        Write("park/People.asset",
              "CharacterAssetDataBase\n  assetDatas\n    - Bo park people/Bo\n"
              "  cullingGroups\n    - Bo yes east\n");
        Write("park/scenes/Park.scene", "park: Characters People\n");
        LoadBundles();
        quests.Initialize();
        // The buildings come from the bundle, so this has to follow LoadBundles.
        location.ReadConfig(
            engine::Assets::Get<park::BuildingsSettings>("settings:BuildingsSettings"));
    }

    // Sets the bare status instead of calling the quest's Complete, so that the park is left as it
    // was and Repair has something to do.
    void Complete(const std::string& id) {
        quests.GetQuestByName(id)->Status = story::Quest::State::Complete;
    }
    // The database and the repair are made anew for each call, so a second Repair sees the quests
    // as they are then.
    void Repair() {
        story::QuestsDatabase database;
        ParkRepair(database).Repair();
    }
    Building& BuildingNamed(const std::string& name) { return *location.GetBuildingByName(name); }

    story::QuestSystem& quests = story::QuestSystem::CreateInstance(true);
    park::LocationController& location = park::LocationController::CreateInstance(true);
};

TEST_F(ParkRepairTest, BuildsWhatCompleteQuestsHaveBuilt) {
    Complete("boards");
    Repair();
    EXPECT_TRUE(BuildingNamed("gate").IsBuilded());
    EXPECT_EQ(BuildingNamed("gate").CurrentSkin(), "work");
    // The hut's quest is not complete, so its scene must leave no mark.
    EXPECT_TRUE(BuildingNamed("hut").IsDefaultState());

    // Both quests now concern the gate, and the later one wins: past "work" it can be customized
    // and wears "1", its final look.
    Complete("gate");
    Repair();
    EXPECT_TRUE(BuildingNamed("gate").IsCustomizable());
    EXPECT_EQ(BuildingNamed("gate").CurrentSkin(), "1");
}

TEST_F(ParkRepairTest, LeavesAloneWhatTakesItsTime) {
    Complete("boards");
    Complete("gate");
    // By its complete quests the gate would be ready for a new look, but a build that is under way
    // must not be cut short by the repair.
    BuildingNamed("gate").StartTimedBuild(quests.GetQuestByName("hut"));
    Repair();
    EXPECT_TRUE(BuildingNamed("gate").InBuilding());
}

TEST_F(ParkRepairTest, KeepsAwakeWhomAQuestNeeds) {
    engine::Assets::Get<engine::Template>("park:scenes/Park")->Make();
    park::CullingManager& culling = world.Create("culling").Add<park::CullingManager>();
    // The group's name has to be the one that People.asset gives for Bo, or he would not belong to
    // it.
    auto& group = culling.cullingBoundsGroups.emplace_back();
    group.groupName = "east";
    auto& bound = world.Create("bound").Add<park::CullingBound>();
    bound.radius = 100;
    group.bounds.emplace_back(&bound);
    auto& eye = world.Create("eye").Add<engine::Camera>();
    // The camera is 9000 away from a bound with a radius of 100, so the group is out of sight and
    // its characters are switched off.
    eye.Object().SetPosition({9000, 0, 0});
    culling.targetCamera = &eye;
    // One step lets the culling work out what is visible before Bo is added.
    world.Step();
    using park::Characters;
    auto& bo = *Characters::CreateCharacterInScene("Bo", {}, 0, Characters::Idle::Off);
    park::CharacterItem::Add(bo);
    // No quest is complete yet, so this repair must leave him asleep.
    Repair();
    EXPECT_FALSE(bo.Object().IsOn());

    // The scene of "hut" has the DisableCullingNode for Bo, which holds for him though the camera
    // still looks elsewhere.
    Complete("hut");
    Repair();
    EXPECT_TRUE(bo.Object().IsOn());
}

}  // namespace journal
