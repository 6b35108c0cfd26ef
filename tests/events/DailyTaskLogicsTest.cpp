/*
 * Puts a daily task on a small board and sends it the events of play through EventManager, to see
 * which of them each kind of logic counts. Begin makes a new task and a new level, Play sends the
 * same mixture every time, and Win asks for rewards as a won level does. A case therefore has two
 * numbers, the progress after Play and after Win, and they differ where a task waits for the end
 * of the level.
 */
#include <gtest/gtest.h>

#include "events/tasks/DailyTaskMatch3Logic.h"
#include "match3/levels/LevelLogic.h"
#include "match3/powerups/MixExplosion.h"
#include "settings/levels/LevelLists.h"
#include "tests/MatchBoard.h"

namespace events {

using match3::EventManager;
using match3::MixExplosion;

// Outlive the level, as in the game.
struct RunningTasks {
    // Begin adds to this list and does not replace what is in it: while the new level is made, the
    // one before may still use the logics of the former task.
    std::vector<std::unique_ptr<DailyTaskSubEventItem>> tasks;
};

// A task that counts on the board of a test.
class DailyTaskLogics : public testing::Test, protected RunningTasks, protected MatchBoard {
protected:
    void Begin(const std::string& part) {
        // Without this the former task would add its logics to the next level too.
        match3::SessionAssistant::OnSetTaskLogics.RemoveAll(task.Get());
        task = &dynamic_cast<DailyTaskSubEventItem&>(
            *engine::Assets::ReadText("DailyTaskSubEventItem\n  id Some, maxProgress 9\n  parts\n"
                                      "    - " +
                                          part + "\n",
                                      "events:Some.asset")
                 .release());
        tasks.emplace_back(task.Get());
        // Has to be set before the board begins, because a task that is not running hands out no
        // logics and the level would count nothing.
        task->SetEndDate(EventItem::Never);
        task->Init();
        match3::SessionAssistant::OnSetTaskLogics.Add(task.Get(), [this](auto& level) {
            std::ranges::copy(task->GetCoreTaskLogics(), std::back_inserter(level));
        });
        MatchBoard::Begin("colours o a b l\nfield\n  o a b l\n  b l o a\n  o a b l\n  b l o a\n");
        Settle();
    }
    // Two apples are cleared, bombs and pinwheels are combined, and two boosters used.
    void Play() {
        // From row 3 down to row 1 this column holds a, l, a, so a task for tile 1 counts two of
        // the three.
        for (int row : {3, 2, 1}) {
            EventManager::Notify(&match3::IChipEventHandler::OnDestroyed, ChipAt(1, row));
        }
        // Mixes 2 with 1 and 2 with 0. A task for any mix counts both, the one for radius 1 and 2
        // counts the first, whichever way round the two are given.
        for (int radius : {1, 0}) {
            const MixExplosion mix(2, radius, MixExplosion::Swapped::Across);
            EventManager::Notify<match3::IBombDestroyHandler>(
                [&](auto& handler) { handler.OnBomb(2, mix, nullptr); });
        }
        // One rainbow is mixed with another and one is not; the task for mixed rainbows counts the
        // first alone.
        for (bool isMix : {true, false}) {
            EventManager::Notify<match3::IRainbowHandler>(
                [&](auto& handler) { handler.OnRainbow(isMix, nullptr); });
        }
        for (core::BoosterType type : {core::BoosterType::Hammer, core::BoosterType::Glove}) {
            EventManager::Notify(&match3::IBoosterHandler::UseBooster, type, 1, nullptr);
        }
        field.AddPowerup(SlotAt(3, 0), 0);
    }
    void Win() {
        std::vector<settings::LevelReward> rewards;
        EventManager::Notify(&match3::ICoreTaskLogic::SendRewardsBeforeConvert, rewards);
    }

    engine::Ref<DailyTaskSubEventItem> task;
};

TEST_F(DailyTaskLogics, CountWhatTheyAreFor) {
    struct Case {
        const char* part;
        int played;
        int won;
    };
    for (const Case& test :
         std::vector<Case>{{"DailyTaskDestroyChipLogic tileIds 1", 2, 2},
                           {"DailyTaskDestroyChipLogic tileIds 1, _addOnLevelCompleteOnly", 0, 2},
                           {"DailyTaskCreateChipLogic tileIds 21 22", 1, 1},
                           {"DailyTaskMixAnyPowerUpLogic", 2, 2},
                           {"DailyTaskMixPowerUpLogic radiusA 1, radiusB 2", 1, 1},
                           {"DailyTaskMixRainbowsLogic", 1, 1},
                           {"DailyTaskBoosterLogic boosterType Hammer", 1, 1},
                           {"DailyTaskCompleteLevelLogic", 0, 1}}) {
        Begin(test.part);
        Play();
        EXPECT_EQ(task->Progress, test.played) << test.part;
        Win();
        EXPECT_EQ(task->Progress, test.won) << test.part;
    }
}

TEST_F(DailyTaskLogics, CountTheMovesThatAreLeftUpToTheGoal) {
    Begin("DailyTaskCollectEndMovesLogic");
    match3::SessionAssistant::Logic()->SetMovesCount(4);
    Win();
    EXPECT_EQ(task->Progress, 4);
    // 4 and 7 make 11, but progress stops at maxProgress, which is 9.
    match3::SessionAssistant::Logic()->SetMovesCount(7);
    Win();
    EXPECT_EQ(task->Progress, 9);
}

TEST_F(DailyTaskLogics, RestUntilTheTaskHasBegun) {
    Begin("DailyTaskCompleteLevelLogic");
    task->SetEndDate(0);
    EXPECT_TRUE(task->GetCoreTaskLogics().empty());
}

}  // namespace events
