#include "account/GameServer.h"

#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/scene/Time.h"
#include "game/GameController.h"
#include "game/save/StorageController.h"
#include "net/gameserver/GameServerAPI.h"
#include "settings/GeneralSettings.h"
#include "tests/LoggedText.h"
#include "tests/account/OnlineGame.h"

namespace account {

using engine::Json;
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

class GameServerTest : public OnlineGame {
protected:
    Json Requests() { return server->TakeRequests(); }

    // The commands that the server was sent since it was last asked.
    std::vector<std::string> Commands() {
        std::vector<std::string> commands;
        Json requests = Requests();
        for (const Json& request : requests.GetItems()) {
            commands.push_back(request["command"].Text());
        }
        return commands;
    }

    static int LevelOf(const SaveResponse& save) {
        return save.data.state ? save.data.state->progressData.Match3Level : 0;
    }
};

TEST_F(GameServerTest, GivesAPlayerTheSameProgressOnEveryDevice) {
    Start phone(*this, "phone");
    phone.Login();
    EXPECT_EQ(LevelOf(phone.Load()), 0);
    phone.Upload(12);
    GameServerAccount player = *phone.Server().GetAccount();

    Start tablet(*this, "tablet");
    tablet.Storage().LocalStorage().SaveGameId(player.Id);
    tablet.Storage().LocalStorage().SaveGameToken(player.Token);
    tablet.Login();
    EXPECT_EQ(LevelOf(tablet.Load()), 12);
}

TEST_F(GameServerTest, KnowsTheDeviceThatHasLostItsData) {
    std::string id;
    {
        Start game(*this, "phone");
        game.Login();
        id = game.Server().GetActualId();
        game.Load();
        game.Upload(5);
    }
    std::filesystem::remove_all(folder / "phone");
    Start again(*this, "phone");
    again.Login();
    EXPECT_EQ(again.Server().GetActualId(), id);
    EXPECT_EQ(LevelOf(again.Load()), 5);
}

TEST_F(GameServerTest, RemembersWhichSaveTheServerHasHoweverTheGameEnds) {
    std::string date;
    {
        Start game(*this, "phone");
        game.Login();
        game.Load();
        game.Upload(5);
        game.Upload(6);  // with a later date than the login has left
        date = game.Server().GetAccount()->SaveDate;
    }
    Start again(*this, "phone");
    EXPECT_EQ(std::to_string(again.Storage().LocalStorage().GetLastSaveDate()), date);
}

TEST_F(GameServerTest, DoesntWriteOverASaveThatItHasntSeen) {
    Start game(*this, "phone");
    game.Login();
    game.Load();
    server->Order(R"({"later": 0})");  // its clock stands: both saves are of one second
    game.Upload(11);
    const std::string before = game.Server().GetAccount()->SaveDate;
    game.Upload(12);
    std::string date = std::exchange(game.Server().GetAccount()->SaveDate, before);
    // Nobody learns what the server has, so nobody settles the conflict before the test looks.
    server->Order(R"({"command": "state.load", "status": 503, "times": 1})");
    Requests();
    game.Upload(3);
    EXPECT_TRUE(StepUntil([&] { return std::ranges::count(Commands(), "state.load") > 0; }));
    EXPECT_EQ(game.Server().GetAccount()->SaveDate, before);
    EXPECT_EQ(LevelOf(game.Load()), 12);
    EXPECT_EQ(game.Server().GetAccount()->SaveDate, date);
}

TEST_F(GameServerTest, SendsOneSaveAtATimeAndThenTheNewest) {
    Start game(*this, "phone");
    game.Login();
    game.Load();
    Requests();
    auto save = game::SaveUserData::MakeNew();
    for (int level : {1, 2, 3}) {
        save->progressData.Match3Level = level;
        game.Server().UploadSave(save, std::make_shared<std::string>(save->ToString()));
    }
    save->progressData.Match3Level = 4;  // in the meantime
    EXPECT_TRUE(StepUntil([&] { return !game.Server().GetAccount()->InProgressSaveRequestBody; }));

    std::string error;
    Json requests = Requests();
    ASSERT_EQ(requests.GetItems().size(), 2);
    Json last = *Json::Parse(requests[1]["body"].Text(), error);
    EXPECT_EQ(last["state"]["progressData"]["Match3Level"].Whole(), 4);
    EXPECT_GT(last["previous"].Whole(), 0);
    EXPECT_EQ(LevelOf(game.Load()), 4);
}

TEST_F(GameServerTest, IsSentWhatLiesOnTheDisk) {
    Start game(*this, "phone");
    game.Login();
    game.Load();
    Requests();
    auto& controller = game::StorageController::CreateInstance(true);
    controller.ReadAll();
    controller.Progress().Match3Level = 12;
    controller.ForceSaveAll(game::FromMatch3::Yes);
    EXPECT_TRUE(StepUntil([&] { return !game.Server().GetAccount()->InProgressSaveRequestBody; }));

    std::string error;
    Json sent = *Json::Parse(Requests()[0]["body"].Text(), error);
    EXPECT_EQ(sent["state"]["progressData"]["Match3Level"].Whole(), 12);
    EXPECT_EQ(sent["state"].Write(), game.Storage().LocalStorage().ReadLocalSaves()->ToString());
}

TEST_F(GameServerTest, LogsInAgainWhenTheServerHasForgottenIt) {
    Start game(*this, "phone");
    game.Login();
    game.Load();
    game.Upload(7);
    for (bool bySave : {true, false}) {
        game.Server().GetAccount()->Session = "forgotten";
        Requests();
        if (bySave) {
            game.Upload(8);
        } else {
            game.Server().CheckServer();
        }
        EXPECT_TRUE(StepUntil([&] {
            return game.Server().GetAccount()->LinkingState == AccountLinkingState::Linked &&
                   game.Server().GetAccount()->Session != "forgotten";
        }));
        EXPECT_THAT(Commands(),
                    ElementsAre(bySave ? "state.save" : "state.check_v2", "link.login_v2"));
        game.Upload(9);
        EXPECT_EQ(LevelOf(game.Load()), 9);
    }
}

TEST_F(GameServerTest, GoesOnAloneWhateverIsWrongWithTheLogin) {
    for (const char* trouble :
         {R"("status": 503)", R"("body": "{\"status\": \"o")", R"("code": 7)", R"("lost": true)",
          R"("data": {"session": ""})", R"("body": "[]")"}) {
        Start game(*this, "phone");
        // The game before may still be saving.
        server->Order(engine::Format(R"({{"command": "link.login_v2", {0}}})", trouble));
        game.Login();
        EXPECT_EQ(game.Server().GetAccount()->LinkingState, AccountLinkingState::NotLinked)
            << trouble;
        EXPECT_EQ(game.Server().GetMaxVersion(), 0);

        game.Login();
        EXPECT_EQ(game.Server().GetAccount()->LinkingState, AccountLinkingState::Linked) << trouble;
    }
}

TEST_F(GameServerTest, KeepsTryingToLogInWhileTheGameIsPlayed) {
    Start game(*this, "phone");
    server->Order(R"({"status": 503, "times": 2})");
    game.Login();
    game::GameController::OnGameReady.SetReady();
    EXPECT_TRUE(StepUntil([&] { return game.Server().IsOnline(); }));
    game::GameController::OnGameReady.SetUnready();
    EXPECT_NEAR(engine::Time::Now(), 40, 10);
    EXPECT_EQ(std::ranges::count(Commands(), "link.login_v2"), 3);
}

TEST_F(GameServerTest, MakesASaveForAPlayerWhoBeginsOffline) {
    Start game(*this, "phone");
    server.reset();
    game.Login();
    EXPECT_NE(game.Storage().LocalStorage().CachedUserProgress, nullptr);
    EXPECT_FALSE(game.Server().IsOnline());
}

TEST_F(GameServerTest, LogsInOnceHoweverManyAsk) {
    Start game(*this, "phone");
    server->Order(R"({"wait": 0.2, "data": {"versions": {"android": 57, "androidLeast": 60}}})");
    std::string calls;
    game.Server().OnLogin.AddLasting([&](auto&) { calls += "event "; });
    game.Server().Login([&] { calls += "settled "; }, [&] { calls += "answered "; });
    game.Server().Login([&] { calls += "at once "; });
    EXPECT_EQ(calls, "at once ");
    EXPECT_TRUE(StepUntil([&] { return calls.ends_with("settled "); }));
    EXPECT_EQ(calls, "at once answered event settled ");
    EXPECT_THAT(Commands(), ElementsAre("link.login_v2", "state.load"));
    EXPECT_EQ(game.Server().GetMaxVersion(), 57);
    EXPECT_EQ(game.Server().GetLeastVersion(), 60);
}

TEST_F(GameServerTest, GoesOnWithAServerThatWasKilled) {
    Start game(*this, "phone");
    game.Login();
    game.Load();
    game.Upload(12);
    StartServer();
    server->BeTheGameServer();
    game.Upload(13);  // in the same session
    EXPECT_EQ(LevelOf(game.Load()), 13);
}

TEST_F(GameServerTest, SignsWhatItSendsAndSaysWhoItIs) {
    Start game(*this, "phone");
    game.Login();
    game.Load();
    Json requests = Requests();
    const Json& login = requests[0]["headers"];
    EXPECT_EQ(login["x-signature"].Text(), net::GameServerAPI::Sign(requests[0]["body"].Text()));
    EXPECT_EQ(login["content-type"].Text(), "application/json");
    EXPECT_FALSE(login.Has("authorization"));

    const Json& load = requests[1]["headers"];
    EXPECT_EQ(requests[1]["body"].Text(), "{}");
    EXPECT_FALSE(load.Has("x-signature"));
    EXPECT_EQ(load["authorization"].Text(), "Session " + game.Server().GetAccount()->Session);
}

TEST_F(GameServerTest, TellsTheServerThatItIsAliveEvery20Seconds) {
    Start game(*this, "phone");
    game.Login();
    Requests();
    double start = engine::Time::Now();
    EXPECT_TRUE(StepUntil([&] { return engine::Time::Now() > start + 75; }));
    EXPECT_THAT(Commands(), ElementsAre("state.check_v2", "state.check_v2", "state.check_v2"));
    EXPECT_TRUE(game.Server().IsOnline());
    EXPECT_EQ(game.Server().GetServerTime().status, net::GameServerTimerStatus::Reliable);

    server->Order(R"({"code": 7})");
    game.Server().CheckServer();
    EXPECT_TRUE(StepUntil([&] { return !game.Server().IsOnline(); }));
}

TEST_F(GameServerTest, AsksTheServerAsSoonAsThePlayerIsBack) {
    Start game(*this, "phone");
    game.Login();
    Requests();
    game.World().SetPaused(true);
    game.World().SetPaused(false);
    const double back = engine::Time::Now();
    EXPECT_TRUE(StepUntil([&] { return engine::Time::Now() > back + 10; }));
    EXPECT_THAT(Commands(), ElementsAre("state.check_v2"));
}

TEST_F(GameServerTest, NeverSaysATokenToTheLogNorToAnOpenNetwork) {
    Start game(*this, "phone");
    core::Settings::Get<settings::GeneralSettings>().serverDebugMode = true;
    LoggedText log;
    game.Login();
    auto account = game.Server().GetAccount();
    core::Settings::Get<settings::GeneralSettings>().serverDebugMode =
        true;  // the server has its own mind
    game.Server().Post(net::GameServerPostRequest<Json, net::GameServerResponse<>>(
        "any", Json::Object({{"token", account->Token}, {"name", "Ann"}}), nullptr));
    EXPECT_TRUE(StepUntil([&] { return log.text.find("404") != log.text.npos; }));
    EXPECT_THAT(log.text, AllOf(HasSubstr(R"({"token":"***","name":"Ann"})"),
                                Not(HasSubstr(account->Token)), Not(HasSubstr(account->Session))));

    core::Settings::Get<settings::GeneralSettings>().serverBaseUrls = {"http://velmora.example/"};
    std::string status;
    game.Server().Post(net::GameServerPostRequest<Json, net::GameServerResponse<>>(
        "any", std::nullopt, [&](auto& response) { status = response.RawStatus(); }));
    EXPECT_EQ(status, "the connection isn't secure");
}

}  // namespace account
