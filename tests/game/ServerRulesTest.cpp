#include "account/GameServer.h"
#include "tests/StepUntil.h"
#include "tests/game/PlayedGame.h"
#include "tools/LocalServer.h"

namespace game {

// What the game server decides for a player when they log in.
TEST_F(PlayedGame, EndsTheMainLineWhereTheServerSays) {
    tools::LocalServer server(folder / "accounts.db", {"--test", "--content", folder / "content"});
    server.BeTheGameServer();
    server.Order(R"({"data": {"maxLevels": [
        {"bmin": 0, "bmax": 1, "dep": 40, "ndep": 30},
        {"bmin": 2, "bmax": 0, "dep": 60, "ndep": 50},
        {"bmin": 0, "bmax": 0, "dep": 80, "ndep": 0}]}})");
    auto rules = [] { return account::GameServer::Instance().GetMaxLevelData(); };
    ASSERT_TRUE(StepUntil([&] { return !rules().empty(); }));
    Game().SoftReset(Start::NewSave);
    GoTo("AnotherPark");
    session->world.Step();
    EXPECT_EQ(Progress().MaxDefaultLevel, 30);
}

}  // namespace game
