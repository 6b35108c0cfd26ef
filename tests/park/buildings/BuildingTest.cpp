/*
 * Takes buildings through their steps, timed work, saving and buying. LocationController holds the
 * buildings and QuestSystem the quests; Begin() reads both afresh from the bundles written here.
 * Restart() carries just the saved records over, as JSON text, so whatever they leave out is lost.
 */
#include "park/buildings/Building.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/data/RecordJson.h"
#include "game/Purse.h"
#include "park/buildings/BuildingData.h"
#include "park/buildings/LocationController.h"
#include "story/quests/QuestData.h"
#include "story/quests/QuestSystem.h"
#include "tests/GameBundles.h"
#include "tests/game/PlayedGame.h"

namespace park {

using State = Building::State;
using story::Quest;

// Default is the ruin, Progress the work, and Final a look that the player chooses. gate has
// forceSave and hut doesn't; of the two only gate comes back from a save as it was.
constexpr const char* Buildings = R"(BuildingsSettings
  building
    - gate, forceSave
      steps
        - before Default
        - work Progress
        - 1 Final, customizationData 200 30
        - 2 Final, customizationData 300 50
    - hut
      steps
        - before Default
        - work Progress
        - 1 Final
)";

constexpr const char* Story = R"(<story><mainstory><location id="Park">
<chapter id="training" locationindex="1">
  <day><quest id="minutes" questsOnStart="" questsOnFinish="" duration="600"/></day>
</chapter></location></mainstory></story>)";

class BuildingTest : public testing::Test, protected GameBundles {
protected:
    BuildingTest() {
        Write("settings/BuildingsSettings.asset", Buildings);
        Write("settings/quests.xml", Story);
        LoadBundles();
        engine::Clock::UseVirtual(1000);
        Begin();
    }

    // As a start of the game does.
    void Begin() {
        location.ReadConfig(engine::Assets::Get<BuildingsSettings>("settings:BuildingsSettings"));
        quests.Initialize();
    }

    // Update() gathers the state of the live objects, so it has to come before Begin() resets
    // them. The quests are applied before the buildings, because a building in timed work depends
    // on its quest.
    void Restart() {
        story::QuestData questData;
        BuildingData buildingData;
        questData.Update();
        buildingData.Update();
        std::string savedQuests = engine::WriteRecord(questData);
        std::string savedBuildings = engine::WriteRecord(buildingData);
        Begin();
        story::QuestData readQuests;
        BuildingData readBuildings;
        engine::ReadRecord(readQuests, *engine::Json::Parse(savedQuests));
        engine::ReadRecord(readBuildings, *engine::Json::Parse(savedBuildings));
        readQuests.Apply();
        readBuildings.Apply();
    }

    // Looked up on each call, so that no reference is carried across a Restart().
    Building& Gate() { return *location.GetBuildingByName("gate"); }
    Quest& Minutes() { return *quests.GetQuestByName("minutes"); }

    // The gate is named before StartTimer(), so the timer has a building to set to work. Right
    // afterwards the gate is in state Building, without a step.
    void BeginTimedBuild() {
        Minutes().Start();
        Minutes().TimedBuilding = "gate";
        Minutes().StartTimer();
    }

    LocationController& location = LocationController::CreateInstance(true);
    story::QuestSystem& quests = story::QuestSystem::CreateInstance(true);
};

TEST_F(BuildingTest, GoesItsWayFromRuinToLook) {
    Building& gate = Gate();
    EXPECT_EQ(gate.GetCurrentBuildingSkin().Name, "before");
    location.ProgressBuilding("gate", "1");  // that is for the player to choose
    EXPECT_TRUE(gate.IsDefaultState());
    location.ProgressBuilding("gate", "work");
    EXPECT_TRUE(gate.IsBuilded());
    EXPECT_EQ(gate.LastSkin(), "before");
    gate.MakeCustomizeable();
    gate.ChangeCustomizeSkin("2", BuildingTransitionType::MakeCustomizable);
    EXPECT_EQ(gate.GetCurrentBuildingSkin().Name, "2");
    // No step is called 9, so the look stays 2.
    gate.ChangeCustomizeSkin("9", BuildingTransitionType::None);
    EXPECT_EQ(gate.CurrentSkin(), "2");
    location.ProgressBuilding("gate", "before");
    EXPECT_EQ(gate.GetCurrentBuildingSkin().Name, "before");
    EXPECT_TRUE(gate.IsDefaultState());
}

TEST_F(BuildingTest, ComesBackAsItWasSaved) {
    Gate().MakeCustomizeable();
    // Choosing a look doesn't buy it: 2 comes back as the current skin, yet not as Purchased.
    Gate().ChangeCustomizeSkin("2", BuildingTransitionType::None);
    Gate().SkinOptions.Find("1")->Purchased = true;
    location.ProgressBuilding("hut", "work");
    Restart();
    EXPECT_TRUE(Gate().IsCustomizable());
    EXPECT_EQ(Gate().GetCurrentBuildingSkin().Name, "2");
    EXPECT_TRUE(Gate().SkinOptions.Find("1")->Purchased);
    EXPECT_FALSE(Gate().SkinOptions.Find("2")->Purchased);
    EXPECT_TRUE(location.GetBuildingByName("hut")->IsDefaultState());  // the quests know of it
}

TEST_F(BuildingTest, FindsItsQuestAfterARestartAndWaitsForATap) {
    Gate().MakeCustomizeable();
    Gate().ChangeCustomizeSkin("1", BuildingTransitionType::None);
    BeginTimedBuild();
    EXPECT_EQ(Gate().CurrentState(), State::Building);
    Restart();
    world.Step();
    EXPECT_EQ(Gate().CurrentState(), State::Building);
    EXPECT_EQ(Gate().GetCurrentBuildingSkin().Name, "1");
    Gate().OnBuildingClick();  // too early
    EXPECT_FALSE(Minutes().IsComplete());

    // The 600 seconds began at 1000 and ended at 1600. At 1700 the time is over, but the quest
    // completes only with a tap.
    engine::Clock::UseVirtual(1000 + 700);  // the game was closed meanwhile
    Restart();
    world.Step();
    EXPECT_EQ(Gate().CurrentState(), State::WaitingForButton);
    Restart();
    EXPECT_EQ(Gate().GetCurrentBuildingSkin().Name, "1");
    world.Step();
    Gate().OnBuildingClick();
    EXPECT_TRUE(Minutes().IsComplete());
    Gate().FinishTimedBuild();
    EXPECT_TRUE(Gate().IsCustomizable());
}

// The quest went on in a save from elsewhere: nobody would ever end the work.
TEST_F(BuildingTest, IsReadyWhenNobodyBuildsItAnyMore) {
    // Only the buildings are saved here. Begin() leaves the quest unstarted, so the saved work has
    // no quest to wait for and must not go on.
    BeginTimedBuild();
    BuildingData saved;
    saved.Update();
    Begin();
    saved.Apply();
    EXPECT_FALSE(Gate().InBuilding());
}

class BuildingPrice : public game::PlayedGame {};

TEST_F(BuildingPrice, IsPaidOnceAndReported) {
    game::ProductRecorder recorder;
    Listen(recorder);
    game::Purse& purse = *game::Purse::Instance();
    purse.SetCurrency(300, core::SoftCurrencyType::Coins);
    Building gate("gate");
    BuildingSkinOption look;
    look.Name = "summer";
    look.Price = 300;
    gate.SkinOptions.Add("summer", look);
    // Purchased is set on the option passed in, so it must be the one in SkinOptions and not look.
    BuildingSkinOption& option = *gate.SkinOptions.Find("summer");
    EXPECT_FALSE(gate.BuyCustomiazation(option));  // still a ruin
    gate.MakeCustomizeable();
    EXPECT_TRUE(gate.BuyCustomiazation(option));
    EXPECT_TRUE(option.Purchased);
    // Only the second try is reported: 300 coins spent with 0 left, then one summer gained with
    // one owned.
    EXPECT_THAT(recorder.Texts(), testing::ElementsAre("Coins 300 of 0", "summer 1 of 1"));
    // With the mark taken off, the price is asked again, and 0 coins don't cover 300.
    option.Purchased = false;
    EXPECT_FALSE(gate.BuyCustomiazation(option));
    EXPECT_FALSE(option.Purchased);
}

}  // namespace park
