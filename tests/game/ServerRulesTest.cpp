#include "engine/net/Http.h"
#include "engine/scene/Time.h"
#include "net/gameserver/GameServer.h"
#include "tests/game/PlayedGame.h"
#include "tools/LocalServer.h"

namespace game {

// What the game server decides for a player when they log in.
TEST_F(PlayedGame, EndsTheMainLineWhereTheServerSays) {
    tools::LocalServer server(folder / "accounts.json",
                              {"--test", "--content", folder / "content"});
    server.BeTheGameServer();
    std::string error;
    server.Order(*engine::Json::Parse(R"({"data": {"maxLevels": [
        {"bmin": 0, "bmax": 1, "dep": 40, "ndep": 30},
        {"bmin": 2, "bmax": 0, "dep": 60, "ndep": 50},
        {"bmin": 0, "bmax": 0, "dep": 80, "ndep": 0}]}})",
                                      error));
    auto rules = [] { return net::GameServer::Instance().GetMaxLevelData(); };
    for (int step = 0; step < 3000 && rules().empty(); ++step) {
        session->world.Step();
        engine::Http::WaitForAnswers(engine::Time::StepSeconds);
    }
    Game().SoftReset();
    GoTo("AnotherPark");
    session->world.Step();
    EXPECT_EQ(Progress().MaxDefaultLevel, 30);
}

}  // namespace game
