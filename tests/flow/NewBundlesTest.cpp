#include "engine/base/Files.h"
#include "settings/GameSettings.h"
#include "tests/MakeZip.h"
#include "tests/flow/WholeGame.h"

namespace flow {

// What is published may hold anything, and every player starts with it.
class NewBundlesTest : public WholeGame {
protected:
    using Files = std::map<std::string, std::string>;

    NewBundlesTest() {
        const std::filesystem::path shipped = engine::Content::DefaultRoot() / "settings";
        for (const std::filesystem::path& file : engine::Files::List(shipped, "")) {
            settings[std::filesystem::relative(file, shipped)] = engine::Files::Read(file).value();
        }
        StartServer();
    }
    ~NewBundlesTest() override { engine::Log::RemoveListener(listener); }

    // Version 3 has three hearts.
    void Publish(int version, const Files& changed = {},
                 const std::function<void(std::string& zip)>& damage = nullptr) {
        Files files = settings;
        for (const auto& [name, text] : changed) {
            files[name] = text;
        }
        SetLine(files, "maxHearts", std::to_string(version));
        std::erase_if(files, [](const auto& file) { return file.second.empty(); });
        std::string zip = MakeZip(files);
        if (damage) {
            damage(zip);
        }
        engine::Files::Write(
            folder.path / "new" / engine::Format("v{0}", version) / "settings.bundle", zip);
    }

    static void SetLine(Files& files, const std::string& name, const std::string& value) {
        std::string& text = files["GameSettings.asset"];
        const std::size_t start = text.find("  " + name) + name.size() + 3;
        text.replace(start, text.find('\n', start) - start, value);
    }
    Files WithLine(const std::string& name, const std::string& value) const {
        Files files = settings;
        SetLine(files, name, value);
        return {{"GameSettings.asset", files["GameSettings.asset"]}};
    }

    enum class End { Left, Killed };

    // How many hearts there are in a game that begins now: of the shipped settings, 5.
    int PlayOnce(End end = End::Left) {
        Start game(*this, "phone");
        EXPECT_TRUE(game.ReachesThePark());
        game.Wait(2);
        const int hearts = core::Settings::Get<settings::GameSettings>().maxHearts;
        if (end == End::Left) {
            game.world.SetPaused(true);
        }
        return hearts;
    }

    // The park doesn't come in that time.
    void LeaveWhileItLoads(int seconds) {
        Start game(*this, "phone");
        ASSERT_TRUE(StepUntil([] {
            SceneLoader::Instance()->ShowSplashScreen();
            return core::Settings::Get<settings::GameSettings>().maxHearts == 6;
        }));
        game.Wait(seconds);
        game.world.SetPaused(true);
    }

    int CountDownloads() { return std::exchange(downloads, 0); }

    Files settings;
    int downloads = 0;
    const int listener =
        engine::Log::AddListener([this](engine::LogLevel, const std::string& text) {
            downloads += text == "Download from server settings";
        });
};

TEST_F(NewBundlesTest, GoOnWithTheOneBeforeWhereTheyCannotBeRead) {
    const auto cutOff = [](std::string& zip) { zip.resize(zip.size() / 2); };
    const auto scratch = [](std::string& zip) { zip[zip.size() / 3] ^= 1; };
    int version = 6;
    Publish(version);
    EXPECT_EQ(PlayOnce(), version);
    EXPECT_EQ(CountDownloads(), 1);
    const int good = version;
    struct Case {
        const char* name;
        std::function<void(int version)> publish;
    };
    for (const Case& one : std::vector<Case>{
             {"cut off", [&](int next) { Publish(next, {}, cutOff); }},
             {"scratched", [&](int next) { Publish(next, {}, scratch); }},
             {"a file is missing", [&](int next) { Publish(next, {{"quests.xml", ""}}); }},
             {"no XML", [&](int next) { Publish(next, {{"quests.xml", "<quests>"}}); }},
             {"misspelt", [&](int next) { Publish(next, WithLine("oneHeartPrice", "few")); }},
             {"impossible", [&](int next) { Publish(next, WithLine("heartRecoveryTime", "0")); }},
         }) {
        one.publish(++version);
        EXPECT_EQ(PlayOnce(), good) << one.name;
        EXPECT_EQ(CountDownloads(), 1) << one.name;
        EXPECT_EQ(PlayOnce(), good) << one.name;
        EXPECT_EQ(CountDownloads(), 0) << one.name << " is fetched again";
    }
    Publish(++version);
    EXPECT_EQ(PlayOnce(), version);
    server.reset();
    EXPECT_EQ(PlayOnce(), version) << "offline";
}

// It was withdrawn, or an update of the game has brought a newer one.
TEST_F(NewBundlesTest, NeverGiveWayToOneThatTheListHasLeftBehind) {
    Publish(6);
    EXPECT_EQ(PlayOnce(), 6);
    std::filesystem::remove_all(folder.path / "new" / "v6");
    EXPECT_EQ(PlayOnce(), 5);
    Publish(7, {{"quests.xml", ""}});
    EXPECT_EQ(PlayOnce(), 5);
}

TEST_F(NewBundlesTest, AreToBlameOnlyWhenSomebodyHasWaitedForThePark) {
    Publish(6);
    for (int start = 0; start < 3; ++start) {
        LeaveWhileItLoads(5);
    }
    LeaveWhileItLoads(30);
    EXPECT_EQ(PlayOnce(), 5);
    LeaveWhileItLoads(30);
    EXPECT_EQ(PlayOnce(), 5);
    EXPECT_EQ(PlayOnce(), 5) << "after its second chance";
}

// It may have been the battery.
TEST_F(NewBundlesTest, HaveTwoChancesWhereTheyEndTheGame) {
    Publish(6);
    EXPECT_EQ(PlayOnce(End::Killed), 6);
    EXPECT_EQ(PlayOnce(), 5);
    EXPECT_EQ(PlayOnce(), 6);
    Publish(7);
    for (const int hearts : {7, 6, 7, 6, 6}) {
        EXPECT_EQ(PlayOnce(End::Killed), hearts);
    }
    Publish(8);
    EXPECT_EQ(PlayOnce(), 8);
    EXPECT_EQ(PlayOnce(End::Killed), 8);
    EXPECT_EQ(PlayOnce(), 8) << "its trial is over";
}

}  // namespace flow
