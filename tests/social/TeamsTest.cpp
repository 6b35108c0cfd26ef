#include <gmock/gmock.h>

#include "account/GameServer.h"
#include "engine/base/Device.h"
#include "engine/base/FindIn.h"
#include "engine/data/FieldText.h"
#include "events/tournaments/TournamentGameServer.h"
#include "events/tournaments/teams/TeamTournamentPart.h"
#include "events/tournaments/teams/TeamsTournamentEventItem.h"
#include "game/Purse.h"
#include "game/save/StorageController.h"
#include "net/platform/ShareSheet.h"
#include "server/teams/TeamChat.h"
#include "social/RequestsManager.h"
#include "social/teams/TeamFounding.h"
#include "social/teams/TeamsController.h"
#include "tests/events/EventsInGame.h"

namespace social {

using Types = ChatMessageTypes;

TEST(TeamRecords, PackABadgeIntoANumber) {
    using Teams = TeamsController;
    EXPECT_EQ(Teams::getBadge(3, 12), 1203);
    EXPECT_EQ(Teams::getBadgeIcon(1203), 3);
    EXPECT_EQ(Teams::getBadgeBack(1203), 12);
    EXPECT_EQ(Teams::setIconToBadge(7, 1203), 1207);
    EXPECT_EQ(Teams::setBackToBadge(4, 1203), 403);
}

TEST(TeamRecords, CountEachHelperOnceAndNoMoreThanAreNeeded) {
    ChatRequestLivesData request;
    request.Help("1");
    request.Help("1");
    EXPECT_EQ(request.th, 1);
    EXPECT_FALSE(request.CanHelp("1", 5));
    EXPECT_TRUE(request.CanHelp("2", 5));
    EXPECT_FALSE(request.CanHelp("2", 1));
    request.used = true;
    EXPECT_FALSE(request.CanHelp("2", 5));
}

// The game and its server. Players come one after the other, and find what the others have left.
class TeamsTest : public events::EventsInGame {
protected:
    TeamsTest() { StartServer(); }

    static TeamsController& Teams() { return TeamsController::Instance(); }
    static constexpr settings::Price Free{};

    // Is in the park, at that level, and the server knows it.
    static void Begin(Start& game, int level = 40) {
        ASSERT_TRUE(game.ReachesThePark());
        ASSERT_TRUE(StepUntil([] { return account::GameServer::Instance().IsOnline(); }));
        game.Progress().Match3Level = level;
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        ASSERT_TRUE(StepUntil([] { return !account::GameServer::Instance().IsSaving(); }));
        ASSERT_TRUE(StepUntil([] { return !Teams().ServerId().empty(); }));
    }

    static bool IsIn(const std::string& team) {
        return StepUntil(
            [&] { return Teams().CurrentTeam() && Teams().CurrentTeam()->name == team; }, 60);
    }
    static bool IsNowhere() {
        return StepUntil([] { return !Teams().CurrentTeam(); }, 60);
    }
    static TeamsController::Teams Find(const std::string& name) {
        std::optional<TeamsController::Teams> found;
        Teams().FindTeams(name, [&](const auto& teams) { found = teams; });
        EXPECT_TRUE(StepUntil([&] { return found.has_value(); }, 60));
        return found.value_or(TeamsController::Teams());
    }
    static bool Found(const std::string& name, TeamType type = TeamType::Opened) {
        Teams().CreateTeam(name, "", 110, type, 35, Free);
        return IsIn(name);
    }
    static std::vector<std::string> Subjects() {
        std::vector<std::string> subjects;
        for (const ChatMessageItem& message : Teams().ChatMessages()) {
            subjects.push_back(message.subject);
        }
        return subjects;
    }
    // As the server has it, after all that was asked before.
    static std::vector<std::string> ReadChat() {
        engine::Referable reader;
        bool isOurTurn = false;
        bool hasCome = false;
        Teams().OnDeleteChatMessage.Add(&reader, [&](int) { isOurTurn = true; });
        Teams().DeleteChatMessage(-1);  // there is none
        EXPECT_TRUE(StepUntil([&] { return isOurTurn; }, 60));
        Teams().OnChatMessagesReady.Add(&reader, [&](const auto&) { hasCome = true; });
        Teams().GetChatMessages();
        EXPECT_TRUE(StepUntil([&] { return hasCome; }, 60));
        return Subjects();
    }
    void Order(const std::string& order) const { server->Order(order); }
};

TEST_F(TeamsTest, AreFoundedFoundJoinedAndLeft) {
    {
        Start anna(*this, "anna");
        Begin(anna);
        ASSERT_TRUE(Found("Teacups"));
        EXPECT_TRUE(Teams().IsCreater());
        EXPECT_EQ(anna.Progress().teamData.badge, 110);
    }
    Start ben(*this, "ben");
    Begin(ben);
    const TeamsController::Teams teams = Find("teac");
    ASSERT_EQ(teams.size(), 1);
    for (int taps = 0; taps < 2; ++taps) {
        Teams().JoinTeam(teams[0].id);
    }
    ASSERT_TRUE(IsIn("Teacups"));
    EXPECT_EQ(Teams().CurrentTeam()->memberItems.size(), 2);
    ben.Wait(1);
    EXPECT_TRUE(StepUntil(
        [] { return ReadChat() == std::vector<std::string>{Types::JOINED_GROUP_TYPE}; }, 60));
    Teams().LeaveTeam();
    EXPECT_TRUE(IsNowhere());
    EXPECT_EQ(ben.Progress().teamData.teamId, 0);
}

TEST_F(TeamsTest, AreNeverFoundedForNothing) {
    Start anna(*this, "anna");
    Begin(anna);
    const settings::Price price{core::SoftCurrencyType::Coins, 100};
    auto& purse = *game::Purse::Instance();
    purse.AddCurrency(200, price.currencyType);
    const int coins = purse.GetCoins();
    for (const char* mishap : {R"({"command": "team.create", "code": 1})",
                               R"({"command": "team.create", "status": 503})"}) {
        Order(mishap);
        ASSERT_TRUE(purse.TrySubstractCurrency(100, price.currencyType));
        Teams().CreateTeam("Teacups", "", 0, TeamType::Opened, 35, price);
        EXPECT_TRUE(StepUntil([&] { return purse.GetCoins() == coins; }, 60)) << mishap;
    }
    // Of one nobody has heard since, and the next one is there: only the answer got lost.
    ASSERT_TRUE(purse.TrySubstractCurrency(100, price.currencyType));
    TeamFounding::Begin(price);
    Order(R"({"command": "team.create", "lost": true})");
    ASSERT_TRUE(purse.TrySubstractCurrency(100, price.currencyType));
    Teams().CreateTeam("Teacups", "", 0, TeamType::Opened, 35, price);
    ASSERT_TRUE(IsIn("Teacups"));
    anna.Wait(2);
    EXPECT_EQ(purse.GetCoins(), coins - 100);
}

// What is pressed twice, or in the middle of something else, ends where the player wanted to go.
TEST_F(TeamsTest, AreChangedInTheOrderInWhichThePlayerPressed) {
    Start anna(*this, "anna");
    Begin(anna);
    const int ducks = Find("Duck Watch").at(0).id;
    const int coffee = Find("Nine or Eleven").at(0).id;
    Teams().JoinTeam(ducks);
    Teams().JoinTeam(ducks);
    Teams().JoinTeam(coffee);
    ASSERT_TRUE(IsIn("Nine or Eleven"));
    anna.Wait(2);
    Teams().LeaveTeam([&] { Teams().JoinTeam(ducks); });
    Teams().LeaveTeam();
    ASSERT_TRUE(IsIn("Duck Watch"));
    anna.Wait(2);
    EXPECT_TRUE(IsIn("Duck Watch"));
    EXPECT_EQ(ReadChat().back(), Types::JOINED_GROUP_TYPE);
}

// The last seat may go meanwhile, and a closed team takes its time.
TEST_F(TeamsTest, KeepAPlayerUntilAnotherSeatIsTheirs) {
    Start anna(*this, "anna");
    Begin(anna);
    ASSERT_TRUE(Found("Forks"));
    Order(R"({"command": "team.join", "code": 108})");
    Teams().JoinTeam(Find("Duck Watch").at(0).id);
    anna.Wait(2);
    EXPECT_TRUE(IsIn("Forks"));

    const int closed = Find("Take Your Time").at(0).id;
    Teams().JoinTeam(closed);
    EXPECT_TRUE(StepUntil([&] { return Teams().IsRequestSent(closed); }, 60));
    anna.Wait(20);
    EXPECT_TRUE(IsIn("Forks"));
    Order(R"({"later": 300})");
    EXPECT_TRUE(IsIn("Take Your Time"));
    EXPECT_THAT(ReadChat(), testing::Contains(Types::JOINED_GROUP_TYPE));
    EXPECT_TRUE(Find("Forks").empty());
}

TEST_F(TeamsTest, TellWhoIsSentAwayWhileWriting) {
    Start anna(*this, "anna");
    Begin(anna);
    ASSERT_TRUE(Found("Teacups"));
    Order(R"({"command": "team.chat.send", "code": 107})");
    Order(R"({"command": "team.my", "data": {"tid": -1}})");
    Teams().SendChatMessage(Types::TEXT_MESSAGE_TYPE, "Is anybody there?");
    EXPECT_TRUE(IsNowhere());
    bool isFree = false;  // to sit down elsewhere
    Teams().LeaveTeam([&isFree] { isFree = true; });
    EXPECT_TRUE(isFree);
}

TEST_F(TeamsTest, OutliveAServerThatIsGone) {
    Start anna(*this, "anna");
    Begin(anna);
    ASSERT_TRUE(Found("Teacups"));
    for (const char* command : {"team.my", "team.exit", "team.chat.messages", "team.chat.send",
                                "team.chat.have-a-new-message"}) {
        Order(std::string(R"({"status": 503, "times": 50, "command": ")") + command + "\"}");
    }
    Teams().LeaveTeam();
    anna.Wait(130);
    Teams().RefreshMyTeam();
    anna.Wait(2);
    ASSERT_TRUE(Teams().CurrentTeam());
    EXPECT_EQ(Teams().CurrentTeam()->name, "Teacups");
    EXPECT_EQ(Teams().CurrentTeam()->memberItems.size(), 1);
}

// The next look for news finds out what has become of it.
TEST_F(TeamsTest, GoOnWithoutAnAnswerThatNeverComes) {
    Start anna(*this, "anna");
    Begin(anna);
    ASSERT_TRUE(Found("Teacups"));
    Order(R"({"command": "team.chat.send", "status": 503})");  // a farewell
    Teams().LeaveTeam();
    ReadChat();
    Order(R"({"command": "team.exit", "lost": true})");
    Teams().LeaveTeam();
    EXPECT_TRUE(IsNowhere());
    Order(R"({"command": "team.find", "lost": true})");
    EXPECT_TRUE(Find("Duck").empty());
}

TEST_F(TeamsTest, AreJoinedAlsoWhenTheAnswerIsLostAndAskedAgainWhenNobodyHeardIt) {
    Start anna(*this, "anna");
    Begin(anna);
    const int closed = Find("Take Your Time").at(0).id;
    Order(R"({"command": "team.chat.send", "status": 503})");
    Teams().JoinTeam(closed);
    EXPECT_TRUE(StepUntil([&] { return Teams().IsRequestSent(closed); }, 60));
    EXPECT_TRUE(StepUntil([&] { return !Teams().IsRequestSent(closed); }, 60));
    Order(R"({"command": "team.join", "lost": true})");
    Teams().JoinTeam(Find("Duck Watch").at(0).id);
    EXPECT_TRUE(IsIn("Duck Watch"));

    // Another one lets the player in.
    engine::Referable listener;
    int left = 0;
    Teams().OnLeaveTeam.Add(&listener, [&left] { ++left; });
    Order(R"({"command": "team.my", "data": {"tid": 77, "name": "Forks"}})");
    Teams().Init(Teams().ServerId(), account::GameServer::Instance());
    EXPECT_TRUE(IsIn("Forks"));
    EXPECT_EQ(left, 1);
}

TEST_F(TeamsTest, AreCalledWhatEverybodyMayRead) {
    Start anna(*this, "anna");
    Begin(anna);
    struct Case {
        const char* name;
        bool isFine;
    };
    for (const Case& each : std::vector<Case>{{"", false},
                                              {"   ", false},
                                              {"<b>Teacups</b>", false},
                                              {"Thirty letters, which are too many", false},
                                              {"You idiot", false},
                                              {"'); DROP--", true},
                                              {"🍐 十六个字的队名也可以用 🍐", true}}) {
        const settings::Price price{core::SoftCurrencyType::Coins, 1};
        game::Purse::Instance()->SetCurrency(0, price.currencyType);
        Teams().CreateTeam(each.name, "", 0, TeamType::Opened, 35, price);
        EXPECT_TRUE(StepUntil(
            [] { return Teams().CurrentTeam() || game::Purse::Instance()->GetCoins() == 1; }, 60));
        ASSERT_EQ(Teams().CurrentTeam() != nullptr, each.isFine) << each.name;
        if (each.isFine) {
            EXPECT_EQ(Teams().CurrentTeam()->name, each.name);
            Teams().LeaveTeam();
            ASSERT_TRUE(IsNowhere());
        }
    }
}

// They say who they are before anything else, in the reader's language.
TEST_F(TeamsTest, OfTheTownWelcomeWhoSitsDownAndSendALife) {
    Start anna(*this, "anna");
    Begin(anna);
    Teams().JoinTeam(Find("No Incidents").at(0).id);
    ASSERT_TRUE(IsIn("No Incidents"));
    ReadChat();
    EXPECT_THAT(Teams().ChatMessages().at(0).text, testing::StartsWith("The town sits on this"));
    Order(R"({"command": "team.chat.send", "status": 503})");
    Teams().AskLives();
    ReadChat();
    Teams().AskLives();  // nobody has heard the first time
    ReadChat();
    Order(R"({"later": 3600})");
    ReadChat();
    const auto* request = engine::FindIn(Teams().ChatMessages(), Types::REQUEST_LIVES_TYPE,
                                         &ChatMessageItem::subject);
    ASSERT_TRUE(request);
    EXPECT_EQ(request->Read<ChatRequestLivesData>().th, 5);
    EXPECT_TRUE(StepUntil(
        [] {
            return std::ranges::any_of(RequestsManager::Instance()->requests,
                                       [](const auto& one) { return one->IsLife(); });
        },
        60));
}

// The numbers stand in the game's settings; the server goes by its own.
TEST_F(TeamsTest, HaveTheSameRulesOnBothSides) {
    Start anna(*this, "anna");
    Begin(anna);
    EXPECT_EQ(Teams().maxTeamMembers, server::Teams::Seats);
    EXPECT_EQ(Teams().teamHelpsToGetLives, server::TeamChat::HelpersForALife);
    EXPECT_EQ(Teams().teamHelpsLivesCount, server::TeamChat::LivesForHelp);
    EXPECT_EQ(Teams().requestLivesCooldown, server::TeamChat::RequestLasts);
    for (const char* query : {TeamsController::GLOBAL_RANK, TeamsController::RECOMMENDED_RANK}) {
        EXPECT_GE(Find(query).size(), 1) << query;
    }
}

TEST_F(TeamsTest, InviteByALinkThatNobodyCanForge) {
    std::string shared;
    const auto usual = std::exchange(
        net::ShareSheet::Open, [&](const auto& letter, const auto&) { shared = letter.text; });
    int id = 0;
    {
        Start anna(*this, "anna");
        Begin(anna);
        ASSERT_TRUE(Found("Teacups"));
        id = Teams().CurrentTeam()->id;
        Teams().InviteByShare();
    }
    net::ShareSheet::Open = usual;
    const std::string link = shared.substr(shared.find("http"));
    EXPECT_THAT(link, testing::HasSubstr("v2/link?tp=0&f=" + std::to_string(id) + "&lang=EN"));
    for (const bool isForged : {true, false}) {
        Start ben(*this, "ben");
        Begin(ben);
        engine::Device::SetLaunchLink(isForged ? link + "0" : link);
        server->TakeRequests();
        Teams().Init(Teams().ServerId(), account::GameServer::Instance());
        Find("whatever comes after it");
        const std::string requests = server->TakeRequests().Write();
        EXPECT_EQ(requests.find("id:" + std::to_string(id)) == std::string::npos, isForged);
    }
}

// On each day of the week teams sit at one table or the other.
TEST_F(TeamsTest, AddUpWhatTheirMembersWin) {
    using events::TournamentType;
    Start anna(*this, "anna");
    Begin(anna);
    auto& tournaments = events::TournamentGameServer::Instance();
    ASSERT_TRUE(Found("Teacups"));
    std::optional<TournamentType> table;
    tournaments.SetDirtyTournaments();
    tournaments.UpdateTournaments([&](const auto* tables) {
        const auto isOfType = [&](const char* type) {
            return engine::FindIn(*tables, type, &events::UserTournamentData::type) != nullptr;
        };
        table = isOfType("_team") ? TournamentType::_team : TournamentType::_teamChest;
    });
    ASSERT_TRUE(StepUntil([&] { return table.has_value(); }, 60));
    bool isCounted = false;
    tournaments.AddTournamentScore({{engine::NameOf(*table), 3}},
                                   [&](const auto&) { isCounted = true; });
    ASSERT_TRUE(StepUntil([&] { return isCounted; }, 60));
    for (const bool isOfTeams : {true, false}) {
        std::optional<events::TournamentLeaderBoardResponse> answer;
        tournaments.GetLeaderBoards([&](const auto& response) { answer = response; }, *table,
                                    isOfTeams ? events::TeamLeaderboardTypes::general
                                              : events::TeamLeaderboardTypes::players);
        ASSERT_TRUE(StepUntil([&] { return answer.has_value(); }, 60));
        ASSERT_EQ(answer->data.size(), 1);
        EXPECT_EQ(answer->data[0].list.size(), isOfTeams ? 11 : 1);
        const auto* mine = engine::FindIn(answer->data[0].list, true,
                                          &events::TournamentUserLeaderBoardData::mine);
        ASSERT_TRUE(mine);
        EXPECT_EQ(mine->score, 3);
        EXPECT_EQ(mine->name, isOfTeams ? "Teacups" : "");
    }
}

TEST_F(TeamsTest, HaveATableForWhoHasJustJoined) {
    Start anna(*this, "anna");
    Begin(anna);
    const auto& table = *Run("Dinner", "  parts\n    - TeamsTournamentRewardPart type _team\n",
                             "TeamsTournamentEventItem")
                             .GetPart<events::TeamTournamentPart>();
    anna.Wait(2);
    EXPECT_TRUE(table.Id.empty());
    Teams().JoinTeam(Find("Duck Watch").at(0).id);
    EXPECT_TRUE(StepUntil([&] { return !table.Id.empty(); }, 60));
}

// Also when the server says nothing of the new team's table.
TEST_F(TeamsTest, GetWhatIsWonWhileThePlayerSitsThere) {
    Start anna(*this, "anna");
    Begin(anna);
    ASSERT_TRUE(Found("Teacups"));
    auto& event = dynamic_cast<events::TeamsTournamentEventItem&>(
        Run("Dinner", "  parts\n    - TeamsTournamentRewardPart type _team\n",
            "TeamsTournamentEventItem"));
    const auto& table = *event.GetPart<events::TeamTournamentPart>();
    ASSERT_TRUE(StepUntil([&] { return !table.Id.empty(); }, 60));
    event.AddScores(2, "");
    ASSERT_TRUE(StepUntil([&] { return table.Status == events::TournamentStatus::active; }, 60));

    Order(R"({"command": "tournament.list_v2", "status": 503, "times": 50})");
    Teams().LeaveTeam();
    ASSERT_TRUE(IsNowhere());
    event.AddScores(5, "");
    EXPECT_EQ(table.Scores, 0);
    Teams().JoinTeam(Find("Duck Watch").at(0).id);
    ASSERT_TRUE(IsIn("Duck Watch"));
    event.AddScores(3, "");
    ASSERT_TRUE(StepUntil([&] { return !table.Id.empty(); }, 60));
    EXPECT_EQ(table.IndividualScore, 3);
}

}  // namespace social
