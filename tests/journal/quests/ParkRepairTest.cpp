#include "journal/quests/ParkRepair.h"

#include <gtest/gtest.h>

#include "park/buildings/LocationController.h"
#include "story/quests/QuestSystem.h"
#include "tests/GameBundles.h"

namespace journal {

using park::Building;

constexpr const char* Story = R"(<story><mainstory><location id="Park">
<chapter id="training" locationindex="1"><day>
  <quest id="boards" questsOnStart="" questsOnFinish="gate" onfinish="boards"/>
  <quest id="gate" questsOnStart="" questsOnFinish="hut" onfinish="gate"/>
  <quest id="hut" questsOnStart="" questsOnFinish="" onfinish="hut"/>
</day></chapter></location></mainstory></story>)";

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
        Write("settings/quests.xml", Story);
        Write("story/story.phrases",
              "$building becomes $look\n"
              "  BuildingProgressNode BuildingName $building, ProgressSkin $look\n"
              "$building gets a new look\n  BuildingCustomizeNode BuildingName $building\n");
        Write("story/ActionsScriptableObjects/boards.story", "gate becomes work\n");
        Write("story/ActionsScriptableObjects/gate.story", "gate gets a new look\n");
        Write("story/ActionsScriptableObjects/hut.story", "hut becomes work\n");
        LoadBundles();
        quests.Initialize();
        location.ReadConfig(
            engine::Assets::Get<park::BuildingsSettings>("settings:BuildingsSettings"));
    }

    void Complete(const std::string& id) {
        quests.GetQuestByName(id)->Status = story::Quest::State::Complete;
    }
    void Repair() {
        story::QuestsDatabase database;
        database.ReadScenes();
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
    EXPECT_TRUE(BuildingNamed("hut").IsDefaultState());

    Complete("gate");
    Repair();
    EXPECT_TRUE(BuildingNamed("gate").IsCustomizable());
    EXPECT_EQ(BuildingNamed("gate").CurrentSkin(), "1");
}

TEST_F(ParkRepairTest, LeavesAloneWhatTakesItsTime) {
    Complete("boards");
    Complete("gate");
    BuildingNamed("gate").StartTimedBuild(quests.GetQuestByName("hut"));
    Repair();
    EXPECT_TRUE(BuildingNamed("gate").InBuilding());
}

}  // namespace journal
