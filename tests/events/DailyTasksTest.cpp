/*
 * Drives events that hold daily tasks through days, restarts and ends, and checks which tasks are
 * open, how far they are and how often their coins are paid. Run writes eight small tasks and one
 * event, restarts the game so that they are read, starts the event for ten days and starts the
 * tasks that are ready. Names gives the open tasks in their order as one string, and TakeAll
 * finishes and claims them. After a wait or a restart Update has to follow, since it lets the
 * controller open, close and pay what is due.
 */
#include "events/Days.h"
#include "events/EventController.h"
#include "events/kinds/BaseVelmPartyEventItem.h"
#include "events/kinds/DailyTaskEventItem.h"
#include "events/kinds/DailyTasksSequenceEventItem.h"
#include "events/parts/RewardPart.h"
#include "game/Purse.h"
#include "game/save/StorageController.h"
#include "tests/game/PlayedGame.h"

namespace events {

// Tasks of which each brings ten coins, in events that run for ten days.
class DailyTasksTest : public game::PlayedGame {
protected:
    void Run(const std::string& kind, const std::string& fields) {
        for (const char* task : {"light", "light-2", "medium", "heavy", "a", "b", "c", "d"}) {
            const std::string name = task;
            // light and light-2 share weight 1, so one can follow the other; medium and heavy have
            // no second in the pool.
            const int weight = name == "medium" ? 2 : name == "heavy" ? 3 : 1;
            Write(name, engine::Format("DailyTaskSubEventItem\n  id {0}, complexity {1}, "
                                       "maxProgress 5\n  reward\n    - 10 products/Coins\n"
                                       "  parts\n    - DailyTaskCurrencySpentLogic\n",
                                       name, weight));
        }
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Party\n");
        Write("Party", kind + "\n  id Party\n" + fields);
        StartAgain(Saved::No);
        GoTo("VelmScene");
        Events().StartLocally("Party", 10 * engine::Clock::Day, 0);
        for (auto& task : Tasks()) {
            if (task->IsReadyToStart()) {
                Party().StartSubTask(*task);
            }
        }
    }
    void Update() {
        GoTo("VelmScene");
        Events().UpdateEvents();
    }
    static EventController& Events() { return *EventController::Instance(); }
    static IDailyTaskEventItem& Party() {
        return dynamic_cast<IDailyTaskEventItem&>(*Events().GetByKey("Party"));
    }
    static std::vector<engine::Ref<DailyTaskSubEventItem>> Tasks() {
        // A list of its own, so that loops over it stay valid while taking a reward or ending a
        // task changes the active tasks of the event.
        std::vector<engine::Ref<DailyTaskSubEventItem>> all;
        for (const auto& task : Party().RuntimeActiveTasks()) {
            all.emplace_back(task.get());
        }
        return all;
    }
    static std::string Names() {
        std::string names;
        for (auto& task : Tasks()) {
            names += (names.empty() ? "" : " ") + task->id;
        }
        return names;
    }
    static void TakeAll() {
        for (auto& task : Tasks()) {
            // 5 is maxProgress, so one call finishes the task. The second claim below must bring
            // nothing, which the sums of coins in the tests then show.
            task->AddProgress(5);
            Party().TakeReward(*task, {});
            Party().TakeReward(*task, {});
        }
    }
};

constexpr const char* Pool = "  tasks\n    - light\n    - light-2\n    - medium\n    - heavy\n";

TEST_F(DailyTasksTest, AreOfDifferentWeightAndFollowedByOthers) {
    Run("DailyTaskEventItem", Pool);
    ASSERT_EQ(Tasks().size(), 3);
    // Which of the two light tasks comes first is not fixed, so the test asks for it and expects
    // the other one afterwards.
    const std::string light = Tasks()[0]->id;
    EXPECT_EQ(Names(), light + " medium heavy");
    Party().EndSubTask(*Tasks()[0]);
    EXPECT_EQ(Names(), std::string(light == "light" ? "light-2" : "light") + " medium heavy");
    // No other task of this weight is in the pool, so the place stays empty until the next update.
    Party().EndSubTask(*Tasks()[1]);
    EXPECT_EQ(Tasks().size(), 2);  // never the same one at once
    Update();
    EXPECT_EQ(Tasks().size(), 3);
}

TEST_F(DailyTasksTest, CountCoinsThatAreSpentAlsoWhenTheGameIsKilledRightAfter) {
    Run("DailyTaskEventItem", Pool);
    game::Purse::Instance()->AddRewardCoins(100);
    ASSERT_TRUE(game::Purse::Instance()->TrySpendCoins(3));
    // Nothing is saved on the way out, so the 3 coins count only if spending them stored the
    // progress by itself.
    StartAgain(Saved::No);
    ASSERT_EQ(Tasks().size(), 3);
    EXPECT_EQ(Tasks()[1]->Progress, 3);
    ASSERT_TRUE(game::Purse::Instance()->TrySpendCoins(50));
    // 3 and 50 are more than the goal, so progress stops at 5.
    EXPECT_EQ(Tasks()[1]->Progress, 5);
}

TEST_F(DailyTasksTest, PayOnce) {
    Run("DailyTaskEventItem", Pool);
    const int before = Coins();
    TakeAll();
    EXPECT_EQ(Coins(), before + 30);
    StartAgain(Saved::No);
    Update();
    EXPECT_EQ(Coins(), before + 30);
}

TEST_F(DailyTasksTest, PayAtTheEndWhatNobodyHasTakenAndGoOnWhenThatIsPutOff) {
    Run("DailyTaskEventItem", Pool);
    const int before = Coins();
    Tasks()[1]->AddProgress(5);
    Tasks()[2]->AddProgress(2);
    // One second past the ten days. The task with 5 of 5 is paid its 10 coins, the one with 2 of 5
    // brings nothing.
    Wait(10 * engine::Clock::Day + 1);
    Update();
    EXPECT_EQ(Coins(), before + 10);
    // With a later end the same tasks go on with the progress they had. The task that was paid at
    // the first end must not be paid again.
    Party().SetEndDate(EventItem::Never);
    Update();
    ASSERT_EQ(Tasks().size(), 3);
    EXPECT_EQ(Tasks()[2]->Progress, 2);
    Wait(20 * 365.0 * engine::Clock::Day);  // past the date that has the same number as "never"
    EXPECT_TRUE(Tasks()[2]->IsActive());
    Update();
    EXPECT_EQ(Coins(), before + 10);
}

TEST_F(DailyTasksTest, ComeOneAfterTheOtherAndTheLastOneAgain) {
    Run("DailyTasksSequenceEventItem", "  tasks\n    - a\n    - b\n");
    const int before = Coins();
    // After the last task of the list the same one comes again, fresh each time: its progress is
    // 0, and it pays another ten coins, 4 * 10 in all.
    for (const char* task : {"a", "b", "b", "b"}) {
        EXPECT_EQ(Names(), task);
        EXPECT_EQ(Tasks()[0]->Progress, 0);
        TakeAll();
        StartAgain(Saved::No);
        Update();
    }
    EXPECT_EQ(Coins(), before + 40);
}

// --- parties

constexpr const char* Gifts =
    "  parts\n    - RewardPart\n      - 1\n        - 100 products/Coins\n"
    "      - 4\n        - 1000 products/Coins\n";

TEST_F(DailyTasksTest, OpenWithTheDaysOfAParty) {
    Run("VelmPartyEventItem", std::string("  _tasksInOneDay 2, _daysCounts 2\n  tasks\n    - 1 a\n"
                                          "    - 1 b\n    - 2 c\n    - 2 d\n") +
                                  Gifts);
    EXPECT_EQ(Names(), "a b");
    // One second before the second day only the tasks of day 1 are open.
    Wait(engine::Clock::Day - 1);
    Update();
    EXPECT_EQ(Names(), "a b");
    Wait(5 * engine::Clock::Day);
    Update();
    EXPECT_EQ(Names(), "a b c d");
    // Days that were opened stay open, so moving the clock back takes no task away.
    Wait(-5 * engine::Clock::Day);  // somebody puts the clock back
    Update();
    EXPECT_EQ(Names(), "a b c d");
}

TEST_F(DailyTasksTest, OpenWithWhatIsDoneWhereEachDayHasAHelper) {
    Run("VelmPartyHelpersEventItem",
        std::string("  _tasksInOneDay 2, _daysCounts 2\n  possibleTaskSlots\n"
                    "    - 0 1 a\n    - 1 1 b\n    - 0 2 c\n    - 1 2 d\n") +
            Gifts);
    // The second number of a slot is its day. Five days pass and still a and b are alone, because
    // here the next day opens when the tasks of the day before are done.
    Wait(5 * engine::Clock::Day);
    Update();
    EXPECT_EQ(Names(), "a b");
    TakeAll();
    Update();
    EXPECT_EQ(Names(), "a b c d");
}

TEST_F(DailyTasksTest, AreDrawnForAPartyEachOnceAndOfDifferentKinds) {
    Run("RandomVelmPartyEventItem",
        std::string("  _tasksInOneDay 2, _daysCounts 2\n  allTasks\n    - fruit a\n"
                    "    - fruit b\n    - moves c\n    - moves d\n") +
            Gifts);
    // After one day the tasks of both days are open, which gives four to compare.
    Wait(engine::Clock::Day);
    Update();
    std::string kinds;
    std::set<std::string> all;
    for (auto& task : Tasks()) {
        // The tasks a and b are of the kind fruit, c and d of the kind moves, so the name tells
        // the kind.
        kinds += task->id < "c" ? 'f' : 'm';
        all.insert(task->id);
    }
    EXPECT_EQ(all.size(), 4);
    // Places 0 and 1 are the first day, 2 and 3 the second; within a day the two kinds must
    // differ.
    EXPECT_NE(kinds[0], kinds[1]);
    EXPECT_NE(kinds[2], kinds[3]);
}

TEST_F(DailyTasksTest, LeadToTheGiftsOfAPartyWhichEndsWithTheLast) {
    Run("VelmPartyEventItem", std::string("  _tasksInOneDay 4, _daysCounts 1\n  tasks\n    - 1 a\n"
                                          "    - 1 b\n    - 1 c\n    - 1 d\n") +
                                  Gifts);
    const int before = Coins();
    TakeAll();
    Update();
    // Four tasks bring 40. The gifts lie at 1 and at 4 finished tasks and bring 100 and 1000.
    EXPECT_EQ(Coins(), before + 40 + 1100);
    EXPECT_TRUE(Party().IsEventEnd());
    // A new end date must not wake a party that is finished, or its gifts would be paid a second
    // time after the restart.
    Party().SetEndDate(EventItem::Never);  // the server lists it anew
    StartAgain(Saved::Yes);
    Update();
    EXPECT_EQ(Coins(), before + 40 + 1100);
}

}  // namespace events
