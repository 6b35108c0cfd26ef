#include <gmock/gmock.h>

#include "events/EventController.h"
#include "events/firstattempt/FirstAtemptEventItem.h"
#include "events/infinity/InfinityLevelEventPart.h"
#include "events/infinity/InfinityLevelRewardPart.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/streak/StreakEventItem.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "settings/levels/LevelLists.h"
#include "tests/game/PlayedGame.h"

namespace events {

using testing::ElementsAre;

// Events that go on when a level is won, and may go back when one is lost.
class LostLevelsTest : public game::PlayedGame {
protected:
    void Run(const std::string& event) {
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Party\n");
        Write("Party", event);
        StartAgain(Saved::No);
        GoTo("VelmScene");
        constexpr int Days = 10 * engine::Clock::Day;
        EventController::Instance()->StartLocally("Party", Days, 0);
    }
    template <class Event = SpecialEventItem>
    static Event& Party() {
        return dynamic_cast<Event&>(*EventController::Instance()->GetByKey("Party"));
    }
    static void Win() {
        std::vector<settings::LevelReward> rewards;
        Party().GetPart<CoreTaskLogicEventPart>()->SendRewardsBeforeConvert(rewards);
    }
    static void Lose() {
        dynamic_cast<match3::ILooseLevelEventHandler&>(*Party().GetPart<CoreTaskLogicEventPart>())
            .LooseLevel();
    }
    // The game is closed in the middle of a level of that line.
    void CloseInLevel(const std::string& line) {
        Progress().Match3LevelStarted = true;
        Progress().mk = line;
        StartAgain(Saved::Yes);
        GoTo("VelmScene");
    }
    static int& Level() {
        return game::LevelLines::Instance()->GetMatch3Data("Party", core::Match3Type::Event).level;
    }
};

TEST_F(LostLevelsTest, StepUpInARowAndFallWithALostOne) {
    struct Case {
        const char* logic;
        std::vector<int> steps;  // after four won levels, a lost, a won, and two that were closed
    };
    for (const Case& test : {Case{"StreakMatch3TaskLogic", {3, 0, 1, 0, 0}},
                             Case{"PinataPartyMatch3TaskLogic", {3, 2, 3, 2, 1}}}) {
        Run(std::string("StreakEventItem\n  id Party\n  parts\n    - ") + test.logic + "\n");
        std::vector<int> steps;
        auto note = [&steps] { steps.push_back(Party<StreakEventItem>().CurrentLevel()); };
        for (int i = 0; i < 4; ++i) {
            Win();
        }
        note();
        Lose();
        note();
        Win();
        note();
        for (int i = 0; i < 2; ++i) {
            CloseInLevel("");
            note();
        }
        EXPECT_EQ(steps, test.steps) << test.logic;
        StartAgain(Saved::Yes);
        EXPECT_EQ(Party<StreakEventItem>().CurrentLevel(), test.steps.back()) << test.logic;
    }
}

// Whoever loses most is the first to ask whether the player really gives up.
TEST_F(LostLevelsTest, HaveTheirSayInThisOrder) {
    int before = levelscreen::StandardTaskLogic::MAX_PRIOR;
    for (const char* logic :
         {"LineMatch3TaskLogic", "StreakMatch3TaskLogic", "CheckPointMatch3Logic"}) {
        Run(std::string("SpecialEventItem\n  id Party\n  parts\n    - ") + logic + "\n");
        const int prior = Party().GetPart<CoreTaskLogicEventPart>()->Prior();
        EXPECT_GT(prior, before) << logic;
        before = prior;
    }
}

TEST_F(LostLevelsTest, BringWhatTheirStepHasIntoTheNextOne) {
    Run("StreakEventItem\n  id Party\n  reward\n"
        "    - m_Level 1\n      m_Products\n        - 10 products/Coins\n"
        "    - m_Level 3\n      m_Products\n        - 30 products/Coins\n"
        "  parts\n    - StreakMatch3TaskLogic\n");
    auto count = [](int step) {
        auto* pack = Party<StreakEventItem>().GetReward(step);
        return pack ? pack->Products()[0].Count() : 0;
    };
    EXPECT_THAT((std::vector{count(0), count(1), count(2), count(3), count(4)}),
                ElementsAre(0, 10, 10, 30, 30));
}

// Boxes for 4 and 5. A first try brings 3, any other 1, and what has no room in a box is lost.
TEST_F(LostLevelsTest, FillBoxesAndCountMoreAtTheFirstTry) {
    Run("FirstAtemptEventItem\n  id Party\n  parts\n"
        "    - FirstAtemptMatch3Logic firstAtemptBonus 3, nextAtemptBonus 1\n"
        "    - RewardPart\n"
        "      - 4\n        - 40 products/Coins\n"
        "      - 9\n        - 60 products/Coins\n");
    const int before = Coins();
    auto expect = [](int box, int count, int wanted) {
        const auto& boxes = Party<FirstAtemptEventItem>();
        EXPECT_THAT(
            (std::vector{boxes.CurrentBox(), boxes.CurrentCount(), boxes.GetCurrentCountByBox()}),
            ElementsAre(box, count, wanted));
    };
    Win();
    expect(0, 3, 4);
    Win();  // one has room
    expect(1, 0, 5);
    Lose();
    Win();
    expect(1, 1, 5);
    EventController::Instance()->UpdateEvents();
    EXPECT_EQ(Coins(), before + 40);
    CloseInLevel("");
    Win();
    expect(1, 2, 5);
    Win();
    EventController::Instance()->UpdateEvents();
    EXPECT_EQ(Coins(), before + 100);
    EXPECT_FALSE(Party<FirstAtemptEventItem>().IsActive());
}

TEST_F(LostLevelsTest, LeadBackToTheLastCheckPoint) {
    Run("SpecialEventItem\n  id Party\n  parts\n"
        "    - CheckPointLevelEventPart match3Data Event Party 13\n"
        "      checkPoints\n        - 2\n        - 5\n        - 9\n"
        "    - CheckPointMatch3Logic\n");
    for (auto [level, after] : {std::pair(1, 1), {2, 2}, {4, 2}, {5, 5}, {8, 5}, {12, 9}}) {
        Level() = level;
        Lose();
        EXPECT_EQ(Level(), after) << level;
        Level() = level;
        CloseInLevel("Party");
        EXPECT_EQ(Level(), after) << level;
        Level() = level;
        CloseInLevel("Another");
        EXPECT_EQ(Level(), level);
    }
}

static const std::string WithoutEnd =
    "InfinityLevelsEventItem\n  id Party\n  parts\n"
    "    - InfinityLevelEventPart match3Data Event Party 0, initialMinLevel 1, initialMaxLevel "
    "6, "
    "minRandomLevel 3, maxRandomLevel 7, tailSize 9\n"
    "    - InfinityLevelRewardPart\n"
    "      - m_Weight 1\n        m_Products\n          - 40 products/Coins\n";

TEST_F(LostLevelsTest, GoOnWithoutEnd) {
    Run(WithoutEnd);
    auto block = []() -> match3::LevelBlock& {
        return Party().GetPart<InfinityLevelEventPart>()->GetBlock();
    };
    const int before = Coins();
    int last = 0;
    for (int won = 0; won < 12; ++won) {
        EXPECT_EQ(block().currentLevel, won + 1);
        EXPECT_EQ(block().stage, won / 5);
        EXPECT_EQ(Coins(), before + won / 5 * 40);
        EXPECT_TRUE(block().GetLastLevel() >= 3 && block().GetLastLevel() < 7);
        EXPECT_NE(block().GetLastLevel(), last);
        last = block().GetLastLevel();
        StartAgain(Saved::Yes);
        GoTo("VelmScene");
        EXPECT_EQ(block().GetLastLevel(), last);
        ++Level();
        EventController::Instance()->UpdateEvents();
    }
}

TEST_F(LostLevelsTest, StillBringAGiftWhenTheOneThatWasDrawnIsGoneSinceAnUpdate) {
    Run(WithoutEnd +
        "      - m_Weight 1000000\n        m_Products\n          - 70 products/Coins\n");
    auto gift = [] {
        return Party().GetPart<InfinityLevelRewardPart>()->GetReward().Products()[0].Count();
    };
    ASSERT_EQ(gift(), 70);
    Write("Party", WithoutEnd);
    StartAgain(Saved::Yes);
    GoTo("VelmScene");
    EXPECT_EQ(gift(), 40);
    const int before = Coins();
    Level() += 5;
    EventController::Instance()->UpdateEvents();
    EXPECT_EQ(Coins(), before + 40);
}

}  // namespace events
