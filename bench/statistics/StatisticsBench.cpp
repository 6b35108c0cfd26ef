/*
 * Times the game's own statistics, per frame and for the end of a level, within a game that has
 * really started. BenchGame brings that game up in a temporary folder and clears the shared state
 * away afterwards, so that the next one can start in the same process.
 */
#include <benchmark/benchmark.h>

#include <optional>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOLevel.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioManager.h"
#include "core/util/Settings.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "flow/Scenes.h"
#include "game/GameController.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "net/platform/PrivacyPolicyUtils.h"
#include "settings/GeneralSettings.h"
#include "statistics/crashes/CrashReporter.h"
#include "tests/TemporaryFolder.h"

namespace statistics {

using analytics::AnalyticsController;

// A player in the park, without a connection.
class BenchGame {
public:
    BenchGame() {
        // Comes first, so that what follows reads and writes its preferences in the temporary
        // folder and not in those of a real player.
        engine::Preferences::Open(folder.path);
        assets::AssetBundlesLoader::LoadShippedBundles();
        core::Settings::Get<settings::GeneralSettings>().serverBaseUrls = {"http://127.0.0.1:9/"};
        // Nobody is here to answer a window, and the loop below waits for the game to start.
        net::PrivacyPolicyUtils::SetIsPrivacyPolicyShown(true);
        audio::AudioManager::CreateInstance(true);
        engine::Assets::Get<engine::Template>("scenes/UIRoot")->Make();
        flow::Scenes::Load("SplashScreen", flow::LoadSceneMode::Single);
        while (!game::GameController::GameStarted()) {
            world->Step();
        }
        game::Place::SetLevel({.number = 1});
        match3::LevelLoadController::LoadLevelBalance();
    }
    ~BenchGame() {
        // The world is an optional so that it can end here. A plain member would live on until
        // after this body, and so past BeginAnew.
        world.reset();  // and all who write there
        engine::BeginAnew::Everything();
    }

private:
    // Declared before the world and so destroyed after it: the folder is still there for what is
    // written at the end.
    TemporaryFolder folder;
    std::optional<engine::World> world{std::in_place};
};

// What each frame pays, whatever the player does, the crash reporter included.
static void StatisticsOfAFrame(benchmark::State& state) {
    BenchGame game;
    for (auto _ : state) {
        // Called directly and not through a step of the world, so the rest of the game isn't in
        // the time.
        AnalyticsController::Instance()->EachStep();
        CrashReporter::Instance()->EachStep();
    }
}
BENCHMARK(StatisticsOfAFrame)->Unit(benchmark::kMicrosecond);

// What the frame pays in which a level ends: the longest event of all.
static void StatisticsOfALevel(benchmark::State& state) {
    BenchGame game;
    const analytics::DTOLevel level{.levelId = 1, .completed = true};
    for (auto _ : state) {
        AnalyticsController::Call(&analytics::ILevelHandler::LevelComplete, level);
    }
}
// With a fixed number, each run records equally many events; otherwise the library would choose
// the number by the time they take.
BENCHMARK(StatisticsOfALevel)->Unit(benchmark::kMicrosecond)->Iterations(2000);

}  // namespace statistics
