#include "core/log/LogManager.h"

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"
#include "tests/engine/net/SmallServer.h"

namespace core {

using engine::Log;
using testing::AllOf;
using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;
using testing::MatchesRegex;
using testing::Not;
using testing::StartsWith;

class LogManagerTest : public testing::Test {
protected:
    LogManagerTest() {
        engine::Preferences::Open(folder.path);
        settings.supportLogTypes = {engine::LogLevel::Warning, engine::LogLevel::Error};
    }

    // A session that says one thing, and the files after it.
    void Session(const std::string& warning) {
        engine::World world;
        world.Create("log").Add<LogManager>();
        Log::Warning("{0}", warning);
        Log::Info("unimportant");
    }
    std::string File(const char* name) {
        return engine::Files::Read(folder / "Logs" / name).value_or("(none)");
    }

    TemporaryFolder folder;
    LogSettings& settings = static_cast<LogSettings&>(
        engine::Assets::Add("LogSettings", std::make_unique<LogSettings>()));
};

TEST_F(LogManagerTest, KeepsThisSessionAndTheOneBefore) {
    Session("first");
    Session("second");
    Session("third");
    EXPECT_THAT(File("log0.txt"), MatchesRegex("[0-9.]+\tWarning third\n\n"));
    EXPECT_THAT(File("log1.txt"), HasSubstr("second"));
    EXPECT_EQ(File("log2.txt"), "(none)");
}

TEST_F(LogManagerTest, SendsAllFilesThatSaySomething) {
    Session("before");
    engine::Files::Write(folder / "Logs" / "log7.txt", "");
    engine::SmallServer server("thanks");
    engine::World world;
    LogManager& manager = world.Create("log").Add<LogManager>();
    Log::Error("now");
    std::vector<std::string> answers;
    manager.UploadToServer(server.Address(), "42", [&](auto& all) { answers = all; });
    while (answers.empty()) {
        world.Step();
    }
    EXPECT_THAT(answers, ElementsAre("thanks", "thanks"));
    EXPECT_THAT(
        server.Requests(),
        ElementsAre(AllOf(StartsWith("PUT /v2/send/log/42_log0.txt "), EndsWith("now\n\n")),
                    AllOf(StartsWith("PUT /v2/send/log/42_log1.txt "), HasSubstr("before"))));
}

TEST_F(LogManagerTest, DoesNothingWhenSwitchedOff) {
    settings.enable = false;
    Session("secret");
    engine::SmallServer server("thanks");
    engine::World world;
    LogManager& manager = world.Create("log").Add<LogManager>();
    manager.UploadToServer(server.Address(), "42", [](auto&) { ADD_FAILURE(); });
    world.Steps(10);
    EXPECT_EQ(File("log0.txt"), "(none)");
    EXPECT_TRUE(server.Requests().empty());
}

}  // namespace core
