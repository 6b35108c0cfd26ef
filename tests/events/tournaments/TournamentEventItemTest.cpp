#include "events/tournaments/TournamentEventItem.h"

#include "engine/base/Clock.h"
#include "events/tournaments/champions/ChampionsTournamentPart.h"
#include "events/tournaments/teams/TeamTournamentPart.h"
#include "events/tournaments/windows/UITournamentResultPopup.h"
#include "game/Boosters.h"
#include "game/LevelLines.h"
#include "game/Trial.h"
#include "game/save/StorageController.h"
#include "story/graph/ActionManager.h"
#include "tests/events/EventsInGame.h"

namespace events {

// The Long Table, in the game that ships and with its server.
class TournamentEventItemTest : public EventsInGame {
protected:
    TournamentEventItemTest() { StartServer(); }
    // Nothing is saved or given while one plays.
    static void EndScenes() {
        for (int i = 0; i < 5; ++i) {
            story::ActionManager::Instance()->Stop();
            StepUntil([] { return false; }, 0.5);
            if (ui::UIBaseWindow* window = ui::UIMainController::Instance()->GetLastWindow();
                window && OpenWindow() != "GameUI" &&
                OpenWindow() != UITournamentResultPopup::File) {
                window->CloseWindow();
            }
        }
    }
    // Another start on the same device goes on when the last one has ended.
    class Evening : public Start {
    public:
        Evening(TournamentEventItemTest& test, const std::string& device)
            : Start(test, device), time(test.time) {
            engine::Clock::UseVirtual(time);
            EXPECT_TRUE(ReachesThePark());
            EndScenes();
        }
        ~Evening() { time = engine::Clock::ExactNow(); }

    private:
        double& time;
    };

    static TournamentEventItem& Tournament() {
        return dynamic_cast<TournamentEventItem&>(
            *EventController::Instance()->GetByKey("LongWeekend"));
    }
    static TournamentPart& Table() { return *Tournament().GetPart<TournamentPart>(); }

    static void SitDown() {
        game::LevelLines::Instance()->SetMatch3Level(20);
        EventController::Instance()->StartLocally("LongWeekend", 3600, 0);
        ASSERT_TRUE(StepUntil([] { return !Table().Id.empty(); }));
    }
    static void Save() {
        EndScenes();
        EXPECT_TRUE(StepUntil(
            [] { return game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::Yes); },
            20));
    }
    static bool Counts(int points) {
        return StepUntil(
            [&] { return Table().Status == TournamentStatus::active && Table().Scores == points; });
    }

    // Long enough for any table to be cleared.
    void LetDaysPass() {
        constexpr int Days = 5 * engine::Clock::Day;
        server->Order("{\"later\":" + std::to_string(Days) + "}");
        engine::Clock::Advance(Days);
    }
    static int TakeGifts(Start& game) {
        const int pinwheels = Pinwheels();
        EndScenes();
        StepUntil([] { return OpenWindow() == UITournamentResultPopup::File; }, 10);
        if (OpenWindow() == UITournamentResultPopup::File) {
            ui::UIMainController::Instance()->GetLastWindow()->CloseWindow();
        }
        game.Wait(5);
        return Pinwheels() - pinwheels;
    }
    static int Pinwheels() {
        return game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Lightning);
    }

    double time = static_cast<double>(engine::Clock::Now());
};

TEST_F(TournamentEventItemTest, PaysTheBestSeatOnceAlsoWhenTheServersAnswerIsLost) {
    int pinwheels = 0;
    {
        Evening game(*this, "phone");
        SitDown();
        Tournament().AddScores(50000);
        ASSERT_TRUE(Counts(50000));
        EXPECT_EQ(Table().Position, 1);
        EXPECT_TRUE(Table().IsIncreasedPosition());
        Save();
        LetDaysPass();
        server->Order(R"({"command":"tournament.finish","lost":true})");
        EventController::Instance()->UpdateEvents();
        EXPECT_EQ(TakeGifts(game), 1);
        pinwheels = Pinwheels();
    }
    Evening game(*this, "phone");
    EXPECT_EQ(TakeGifts(game), 0);
    EXPECT_EQ(Pinwheels(), pinwheels);
}

// The best ones come when the table is cleared: until then the server hasn't heard of them.
TEST_F(TournamentEventItemTest, PaysTheSeatThatAllPointsBring) {
    Evening game(*this, "phone");
    SitDown();
    Tournament().AddScores(10);
    ASSERT_TRUE(Counts(10));
    server->Order(R"({"command":"tournament.score_v2","status":503,"times":3})");
    Tournament().AddScores(50000);
    game.Wait(2);
    LetDaysPass();
    EventController::Instance()->UpdateEvents();
    EXPECT_EQ(TakeGifts(game), 0);
    game.Wait(120);
    EXPECT_EQ(TakeGifts(game), 1);
}

TEST_F(TournamentEventItemTest, CountsALevelOnceThatStillPaidWhenTheGameEnded) {
    for (const bool hadCounted : {false, true}) {
        const std::string device = hadCounted ? "phone" : "tablet";
        {
            Evening game(*this, device);
            SitDown();
            Tournament().SetOnItsWay(55);
            Save();
            if (hadCounted) {
                Tournament().AddScores(55);
            }
        }
        Evening game(*this, device);
        EXPECT_TRUE(Counts(55)) << Table().Scores;
        game.Wait(2);
        EXPECT_TRUE(Counts(55)) << Table().Scores;
    }
}

TEST_F(TournamentEventItemTest, CountsNothingOfALevelThatIsOnlyTried) {
    Evening game(*this, "phone");
    SitDown();
    Tournament().AddScores(10);
    ASSERT_TRUE(Counts(10));
    game::Trial::Begin({.number = 5});
    Tournament().AddScores(50);
    game.Wait(2);
    EXPECT_TRUE(Counts(10)) << Table().Scores;
}

TEST_F(TournamentEventItemTest, PaysWhoHeardNothingOfTheServerBeforeTheTableWasCleared) {
    Evening game(*this, "phone");
    for (const char* command : {"tournament.list_v2", "tournament.score_v2"}) {
        server->Order(std::string("{\"times\":3,\"status\":503,\"command\":\"") + command + "\"}");
    }
    game::LevelLines::Instance()->SetMatch3Level(20);
    EventController::Instance()->StartLocally("LongWeekend", 3600, 0);
    Tournament().AddScores(50000);
    game.Wait(2);
    EXPECT_EQ(Table().Id, "");
    LetDaysPass();
    EventController::Instance()->UpdateEvents();
    EXPECT_EQ(TakeGifts(game), 0);
    game.Wait(120);  // it asks again and again
    EXPECT_EQ(TakeGifts(game), 1);
}

// It asks the server then, which says that everybody still sits there.
TEST(TournamentPart, ShowsNothingAgainWhenTheClockIsAhead) {
    const UserTournamentData told{
        .id = "lunch", .score = 100, .own = 100, .end = engine::Clock::Now() - 10};
    TournamentPart table;
    table.InitializeByData(told, TournamentStatus::active);
    EXPECT_EQ(table.LastScores, 0);
    table.LastScores = table.Scores;
    table.LastPosition = 3;
    table.StandUp();
    EXPECT_EQ(table.Id, "");
    table.InitializeByData(told, TournamentStatus::active);
    EXPECT_EQ(table.LastScores, 100);
    EXPECT_EQ(table.LastPosition, 3);
}

// What flies to the icon has flown before the game ended.
TEST(TeamTournamentPart, KnowsAfterAStartWhatThePlayerHasWonForTheTeam) {
    const UserTournamentData told{.id = "table", .score = 500, .individual = 120};
    TeamsTournamentRewardPart before;
    before.InitializeByData(told, TournamentStatus::active);
    STournamentEvent record;
    before.Save(record);
    TeamsTournamentRewardPart after;
    after.Load(record);
    after.InitializeByData(told, TournamentStatus::active);
    EXPECT_EQ(after.LastScores, after.Scores);
}

// A round later there is no table for a team that is out.
TEST(ChampionsTournamentPart, CountsNothingInLevelsWithoutATableForTheTeam) {
    ChampionsTournamentPart cup;
    cup.InitializeByData({.id = "second round"}, TournamentStatus::next);
    EXPECT_TRUE(cup.TakesPoints());
    cup.Leave();
    EXPECT_FALSE(cup.TakesPoints());
}

}  // namespace events
