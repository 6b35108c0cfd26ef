#include "events/tournaments/TournamentGameServer.h"

#include <filesystem>

#include "engine/base/FindIn.h"
#include "tests/account/OnlineGame.h"

namespace events {

class TournamentGameServerTest : public account::OnlineGame {
protected:
    using Tournaments = std::vector<UserTournamentData>;

    TournamentGameServerTest() {
        const std::filesystem::path tools = folder / "content/tools";
        std::filesystem::create_directories(tools);
        std::filesystem::copy("content/tools/town", tools / "town");
        std::filesystem::copy("content/tools/TournamentTables.txt", tools);
    }

    static TournamentGameServer& Server() { return TournamentGameServer::Instance(); }

    static Tournaments List() {
        std::optional<Tournaments> list;
        Server().SetDirtyTournaments();
        Server().UpdateTournaments([&](const Tournaments* tournaments) {
            list = tournaments ? *tournaments : Tournaments();
        });
        EXPECT_TRUE(StepUntil([&] { return list.has_value(); }));
        return *list;
    }

    static UserTournamentData Lunch(const std::string& status) {
        for (const UserTournamentData& table : List()) {
            if (table.type == "day" && table.status == status) {
                return table;
            }
        }
        return {};
    }

    // True: the server has said that they count.
    static bool Win(int points) {
        std::optional<bool> isOk;
        Server().AddTournamentScore({{"day", points}}, [&](const TournamentsResponse& response) {
            isOk = response.Status() == net::GameServerResponseStatus::Ok;
        });
        EXPECT_TRUE(StepUntil([&] { return isOk.has_value(); }));
        return *isOk;
    }

    // As the server has it.
    static std::vector<TournamentUserLeaderBoardData> Everybody() {
        std::optional<TournamentLeaderBoardResponse> answer;
        Server().SetDirtyLeaderBoards();
        Server().GetLeaderBoards([&](const auto& response) { answer = response; },
                                 TournamentType::day);
        EXPECT_TRUE(StepUntil([&] { return answer.has_value(); }));
        return answer->data.empty() ? std::vector<TournamentUserLeaderBoardData>()
                                    : answer->data[0].list;
    }
    static int Counted() {
        const auto rows = Everybody();
        const auto* mine = engine::FindIn(rows, true, &TournamentUserLeaderBoardData::mine);
        return mine ? mine->score : 0;
    }

    static int Finish(const std::string& id) {
        std::optional<int> code;
        Server().FinishTournament(id, [&](const auto& response) { code = response.code; });
        EXPECT_TRUE(StepUntil([&] { return code.has_value(); }));
        return *code;
    }

    int Requests(const std::string& command) {
        int count = 0;
        const engine::Json requests = server->TakeRequests();
        for (const engine::Json& request : requests.GetItems()) {
            count += request["command"].Text() == command ? 1 : 0;
        }
        return count;
    }
};

TEST_F(TournamentGameServerTest, SendsWhatIsWonInOneStepTogether) {
    Start game(*this, "phone");
    game.Login();
    List();
    int answers = 0;
    for (const int points : {20, 5}) {
        Server().AddTournamentScore({{"day", points}, {"week", 1}},
                                    [&](const auto&) { ++answers; });
    }
    EXPECT_TRUE(StepUntil([&] { return answers == 2; }));
    EXPECT_EQ(Requests("tournament.score_v2"), 1);
    EXPECT_EQ(Counted(), 25);
    EXPECT_EQ(Lunch("active").score, 25);
}

TEST_F(TournamentGameServerTest, CountsEachPointOnceWhateverBecomesOfTheAnswers) {
    for (const char* order :
         {R"("lost":true)", R"("cut":true)", R"("status":503)", R"("code":5)"}) {
        Start game(*this, std::string("phone with ") + order);
        game.Login();
        List();
        EXPECT_TRUE(Win(10));
        server->Order(std::string(R"({"command":"tournament.score_v2",)") + order + "}");
        EXPECT_FALSE(Win(20)) << order;
        EXPECT_EQ(Lunch("active").score, 30) << order;  // also while the server doesn't know
        EXPECT_TRUE(Win(5)) << order;
        EXPECT_EQ(Counted(), 35) << order;
        EXPECT_EQ(Lunch("active").score, 35) << order;
    }
}

TEST_F(TournamentGameServerTest, IsNotConfusedByAnswersThatComeInAnotherOrder) {
    Start game(*this, "phone");
    game.Login();
    List();
    server->Order(R"({"command":"tournament.score_v2","wait":0.5})");
    int answers = 0;
    Server().AddTournamentScore({{"day", 10}}, [&](const auto&) { ++answers; });
    EXPECT_TRUE(StepUntil([&] { return Requests("tournament.score_v2") == 1; }));
    EXPECT_TRUE(Win(20));
    EXPECT_TRUE(StepUntil([&] { return answers == 1; }));
    EXPECT_EQ(Lunch("active").score, 30);
    EXPECT_EQ(Counted(), 30);
}

TEST_F(TournamentGameServerTest, SendsAtTheNextStartWhatWasWonWithoutAConnection) {
    {
        Start game(*this, "phone");
        EXPECT_FALSE(Win(40));
    }
    Start game(*this, "phone");
    game.Login();
    EXPECT_EQ(Lunch("active").score, 40);
    EXPECT_EQ(Counted(), 40);
}

TEST_F(TournamentGameServerTest, AddsWhatTheServerDoesntKnowOnceToAnOldList) {
    Start game(*this, "phone");
    EXPECT_FALSE(Win(40));  // before there was a list
    game.Login();
    server->Order(R"({"command":"tournament.score_v2","status":503,"times":2})");
    EXPECT_EQ(Lunch("next").score, 40);
    EXPECT_FALSE(Win(5));
    server->Order(R"({"command":"tournament.list_v2","status":503})");
    EXPECT_EQ(Lunch("next").score, 45);
}

TEST_F(TournamentGameServerTest, CountsAtTheTableThatWasClearedMeanwhileAndGivesOneGift) {
    Start game(*this, "phone");
    game.Login();
    List();
    EXPECT_TRUE(Win(10));
    const std::string id = Lunch("active").id;
    EXPECT_EQ(Finish(id), 2);  // people are still eating
    server->Order(R"({"later":86400})");
    EXPECT_TRUE(Win(20));  // the game has heard nothing yet
    const UserTournamentData cleared = Lunch("end");
    EXPECT_EQ(cleared.id, id);
    EXPECT_EQ(cleared.score, 30);
    EXPECT_TRUE(Win(5));
    EXPECT_EQ(Lunch("active").score, 5);
    server->Order(R"({"command":"tournament.finish","lost":true})");
    EXPECT_EQ(Finish(id), 0);
    EXPECT_EQ(Finish(id), 102);
    EXPECT_EQ(Lunch("end").id, "");
}

// The list of tables is that of who was here before.
TEST_F(TournamentGameServerTest, CountsForWhoeverPlaysNow) {
    Start game(*this, "phone");
    game.Login();
    List();
    EXPECT_TRUE(Win(10));
    engine::Device::SetId("tablet");
    game.Server().BeginAs("", "");
    game.Login();
    EXPECT_TRUE(Win(20));
    EXPECT_EQ(Counted(), 20);
}

TEST_F(TournamentGameServerTest, SeatsPlayersTogetherAndTheTownOnTheOtherSeats) {
    std::string token;
    std::string id;
    {
        Start game(*this, "phone");
        game.Login();
        List();
        EXPECT_TRUE(Win(100));
        token = game.Server().GetAccount()->Token;
        id = game.Server().GetActualId();
    }
    {
        Start other(*this, "somebody else's phone");
        other.Login();
        List();
        EXPECT_TRUE(Win(100000));
        const auto rows = Everybody();
        ASSERT_EQ(rows.size(), 40);
        EXPECT_TRUE(rows[0].mine);
        EXPECT_TRUE(engine::FindIn(rows, std::stoll(id), &TournamentUserLeaderBoardData::id));
        EXPECT_EQ(Lunch("active").position, 1);
    }
    // The first player goes on with a second device.
    Start tablet(*this, "tablet");
    tablet.Storage().LocalStorage().SaveGameId(id);
    tablet.Storage().LocalStorage().SaveGameToken(token);
    tablet.Login();
    EXPECT_EQ(Lunch("active").score, 100);
    EXPECT_TRUE(Win(11));
    EXPECT_EQ(Counted(), 111);
}

}  // namespace events
