#include <gtest/gtest.h>

#include <set>

#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "events/SpecialEventItem.h"
#include "events/pets/Match3LogicConsumableHelperPart.h"
#include "events/pets/Match3LogicHelperPart.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/powerups/Bomb.h"
#include "match3/powerups/SwapRocket.h"
#include "tests/MatchBoard.h"

namespace events {

using match3::SessionAssistant;

// An event that runs, with some parts, and lends them to the levels of a test.
struct EventInLevels : testing::Test, MatchBoard {
    void Run(const std::string& parts) {
        event = &dynamic_cast<SpecialEventItem&>(engine::Assets::Add(
            "events:Party",
            engine::Assets::ReadText("SpecialEventItem\n  id Party\n  parts\n" + parts,
                                     "events:Party.asset")));
        event->SetEndDate(EventItem::Never);
        event->StartEvent();
        SessionAssistant::OnSetTaskLogics.Add(
            event, [this](std::vector<match3::ICoreTaskLogic*>& level) {
                for (match3::ICoreTaskLogic* logic : event->GetCoreTaskLogics()) {
                    level.push_back(logic);
                }
            });
    }

    engine::Ref<SpecialEventItem> event;
};

struct Helpers : EventInLevels {
    void Come(const std::string& helper) {
        Run("    - TaskPanelHelperPart\n    - Match3LogicHelperPart " + helper);
    }
    Match3LogicHelperPart& Helper() { return *event->GetPart<Match3LogicHelperPart>(); }
    template <class Piece>
    int Count() {
        return static_cast<int>(std::ranges::count_if(
            field.allChips, [](auto* chip) { return dynamic_cast<Piece*>(chip) != nullptr; }));
    }
};

constexpr const char* Calm = "colours o a b l\nfield\n  o a b l\n  b l o a\n  o a b l\n  b l o a\n";

TEST_F(Helpers, EatWhatIsClearedAndThrowWhenTheirPlateIsFull) {
    Come("_goalsCount 3\n      _boostersToSpawn\n        - 1 1\n");
    Begin(
        "colours a o b l\nrefill 0 b\nrefill 1 o\nrefill 2 b\n"
        "field\n  l a b l\n  a l a o\n  o b l o\n  b l o a\n");
    match3::AnimationAssistant::Main().SwapChipTo(ChipAt(1, 3), match3::Side::Bottom);
    for (int i = 0; i < 60; ++i) {
        world.Step();
    }
    EXPECT_FALSE(SessionAssistant::CanIFinish());  // the level waits for him
    Settle();
    EXPECT_EQ(Count<match3::Bomb>(), 1) << Rows();
    EXPECT_EQ(Helper().GoalsCollectCount(), 0);
}

TEST_F(Helpers, ThrowAllThatTheyHave) {
    Come("_goalsCount 5\n      _boostersToSpawn\n        - 5 2\n        - 0 1\n");
    Begin(Calm);
    Helper().Spawn();
    Settle();
    EXPECT_EQ(Count<match3::SwapRocket>(), 2);
    EXPECT_EQ(Count<match3::Bomb>(), 1);
}

TEST_F(Helpers, HitTheirCellAlsoWhenNothingLiesThereAnyMore) {
    Come("_goalsCount 5\n      _boostersToSpawn\n        - 1 1\n");
    Begin(Calm);
    Helper().Spawn();
    match3::Slot* goal = nullptr;
    while (!goal) {
        world.Step();
        auto aimed = std::ranges::find_if(
            field.allSlots, [](auto* slot) { return match3::AimedAt::Anybody(*slot); });
        goal = aimed == field.allSlots.end() ? nullptr : *aimed;
    }
    goal->GetChip()->HideChip();
    Settle();
    EXPECT_EQ(Count<match3::Bomb>(), 1);
    EXPECT_TRUE(SessionAssistant::CanIFinish());
}

TEST_F(Helpers, KeepWhatHasNoRoom) {
    Come("_goalsCount 5\n      _boostersToSpawn\n        - 1 3\n");
    Begin("colours o a b l\nfield\n  o= a= b=\n  b= l= o=\n");
    Helper().Spawn();
    Settle();
    EXPECT_EQ(Count<match3::Bomb>(), 0);
    EXPECT_TRUE(SessionAssistant::CanIFinish());
}

TEST_F(Helpers, ComeAgainAfterALevelThatWasLeftWhileTheyThrew) {
    Come("_goalsCount 5\n      _boostersToSpawn\n        - 1 1\n");
    Begin(Calm);
    Helper().Spawn();
    for (int i = 0; i < 20; ++i) {
        world.Step();
    }
    SessionAssistant::Main().EndSession();
    Begin(Calm);
    Settle();
    EXPECT_EQ(Count<match3::Bomb>(), 0);
    EXPECT_EQ(Helper().GoalsCollectCount(), 0);
    Helper().Spawn();
    Settle();
    EXPECT_EQ(Count<match3::Bomb>(), 1);
}

// Each level costs one of them, and some begin without asking who comes along.
TEST_F(Helpers, ComeForOneLevelWhenTheyAreChosen) {
    Run("    - TaskPanelHelperPart\n    - Match3LogicConsumableHelperPart _goalsCount 5\n");
    auto& helper = *event->GetPart<Match3LogicConsumableHelperPart>();
    helper.SetActive(true);
    Begin(Calm);
    EXPECT_TRUE(helper.Active());
    SessionAssistant::Main().EndSession();
    Begin(Calm);
    EXPECT_FALSE(helper.Active());
}

TEST_F(Helpers, LeaveTheGoalsToThePlayer) {
    Come("_goalsCount 5\n");
    struct Case {
        const char* goals;
        int eats;
    };
    const int orange = 0, apple = 1, lemon = 3;
    const Case cases[]{{"Honey 1", orange}, {"o 9", apple}, {"o 9 a 5 b 5", lemon}};
    for (const Case& one : cases) {
        Begin(
            engine::Format("colours o a b l\ngoals {0}\nfield\n  o a b l\n  b l o a\n", one.goals));
        EXPECT_EQ(Helper().CurrentGoalId(), one.eats) << one.goals;
    }
}

// --- a piece of the event in the place of a colour

struct ChangedColours : EventInLevels {
    // Of 40 boards: "o b".
    std::string ChosenIn(const std::string& level) {
        std::set<std::string> gone;
        for (int i = 0; i < 40; ++i) {
            Begin("colours o a b l\n" + level);
            for (int colour = 0; colour < 4; ++colour) {
                if (std::ranges::count(field.fieldData.fruits, colour, &match3::Fruit::num) == 0) {
                    gone.insert(std::string(1, "oabl"[colour]));
                }
            }
        }
        return engine::Join(std::vector(gone.begin(), gone.end()), " ");
    }
};

TEST_F(ChangedColours, AreThoseThatNothingWants) {
    Run("    - ChangeChipPart needID 5\n");
    const std::string rest = "  o a b l\n  b l o a\n";
    EXPECT_EQ(ChosenIn("field\n" + rest), "a b l o");
    EXPECT_EQ(ChosenIn("goals a 5\nfield\n" + rest), "b l o");
    EXPECT_EQ(ChosenIn("goals p 5\nfield\n" + rest), "");
    EXPECT_EQ(ChosenIn("field\n  o{colorBoxTarget 2} a b l\n  b l o a\n"), "a l o");
    event->SetEndDate(1);
    EXPECT_EQ(ChosenIn("field\n" + rest), "");
}

}  // namespace events
