/*
 * Checks the training of the animals: when it opens, what a step costs, when its scene plays and
 * what the save keeps. The fixture writes a story with one quest and two trainings, "stamp" with
 * steps, a price and a scene, and "bell" with conditions. BeginAnew sets the trainings back to the
 * settings, which lets a test tell what comes from a save from what was merely left in memory.
 */
#include <gtest/gtest.h>

#include "engine/data/RecordJson.h"
#include "journal/training/TrainingController.h"
#include "journal/training/TrainingData.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestSystem.h"
#include "tests/GameBundles.h"

namespace journal {

using park::Status;

class TrainingTest : public testing::Test, protected GameBundles {
protected:
    TrainingTest() {
        Write(
            "settings/quests.xml",
            R"(<story><mainstory><location id="Park"><chapter id="training" locationindex="1"><day>
                 <quest id="cat" questsOnStart="" questsOnFinish=""/>
                 </day></chapter></location></mainstory></story>)");
        // The stamp needs three steps but has a price for just the first. Of the bell's two
        // conditions the first is met and the second is not.
        Write("settings/TrainingSettings.asset",
              "TrainingSettings\n  isOn, questIDToUnlockTraining cat\n  trainings\n"
              "    - TrainingItem key stamp, status unlocked, cutsceneObject stamp\n"
              "      upgrade\n        upgrade\n          progress 3\n        prices\n"
              "          - Coins 40\n"
              "    - TrainingItem key bell, animalType giraffes, status unlocked\n"
              "      conditions\n        - DummyCondition state\n        - DummyCondition\n");
        // The pause of five seconds keeps the scene on while the test looks at it.
        Write("story/Training/Cutscenes/stamp.asset",
              "QuestObject\n  stage\n    - action\n      - PauseNode Duration 5\n");
        LoadBundles();
        story::QuestSystem::CreateInstance(true).Initialize();
        // Comes last, as it needs the settings from the bundles.
        training.BeginAnew();
    }

    TrainingController& training = TrainingController::CreateInstance(true);
};

TEST_F(TrainingTest, OpensWithItsQuest) {
    EXPECT_FALSE(training.IsTrainingAvailable(AnimalType::giraffes));
    story::QuestSystem::Instance()->GetQuestByName("cat")->Status = story::Quest::State::Complete;
    // The name is matched whatever its case. Lions have no training in these settings and unicorns
    // are no known animal, and both simply give false.
    EXPECT_TRUE(training.IsTrainingAvailable("GIRAFFES"));
    EXPECT_FALSE(training.IsTrainingAvailable("lions"));
    EXPECT_FALSE(training.IsTrainingAvailable("unicorns"));
}

TEST_F(TrainingTest, SellsNoStepWithoutAPrice) {
    TrainingItem& stamp = *training.GetTrainingItem("stamp");
    EXPECT_EQ(stamp.GetCurrentPrice()->value, 40);
    // Progress picks the price: 0 gives the 40 coins, 1 is past the end of the list. Callers have
    // to expect null here, even though steps are left.
    stamp.upgrade.upgrade.currentProgress = 1;
    EXPECT_EQ(stamp.GetCurrentPrice(), nullptr);
}

TEST_F(TrainingTest, ShowsWhatAnAnimalHasLearnedOnlyOnceItHas) {
    story::ActionManager::CreateInstance(true);
    TrainingItem& stamp = *training.GetTrainingItem("stamp");
    // Steps 0 to 2 are short of the three needed, so asking for the scene does nothing.
    for (int step = 0; step < 3; ++step) {
        stamp.upgrade.upgrade.currentProgress = step;
        stamp.PlayCutSceneAction();
        EXPECT_FALSE(story::ActionManager::Plays()) << step;
    }
    stamp.upgrade.upgrade.currentProgress = 3;
    stamp.PlayCutSceneAction();
    EXPECT_TRUE(story::ActionManager::Plays());
    // Starting the scene does not finish the training; only its end does.
    EXPECT_FALSE(stamp.Finished()) << "the scene is still on";
}

// Or its present could be had again.
TEST_F(TrainingTest, RemembersWhatIsLearnedEvenWhileItIsLocked) {
    // Locks the bell, which the settings had unlocked, because its second condition is not met.
    training.CheckItemsConditions();
    TrainingItem& bell = *training.GetTrainingItem("bell");
    EXPECT_EQ(bell.currentStatus, Status::locked) << "the last condition decides";
    // Set by hand, to have an item that is locked and learned at the same time.
    bell.cutsceneState = CutsceneState::Finished;
    TrainingData saved;
    saved.Update();
    const std::string text = engine::WriteRecord(saved);

    // Clears what is in memory, so that the state below can only come from the text.
    training.BeginAnew();
    EXPECT_FALSE(training.GetTrainingItem("bell")->Finished()) << "the settings have changed";
    TrainingData read;
    engine::ReadRecord(read, *engine::Json::Parse(text));
    read.Apply();
    EXPECT_TRUE(training.GetTrainingItem("bell")->Finished());
    // The stamp was saved unfinished and must not take over the state of its neighbour.
    EXPECT_FALSE(training.GetTrainingItem("stamp")->Finished());
}

}  // namespace journal
