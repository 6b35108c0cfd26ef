#include "tools/autoplayer/LevelTrial.h"

#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/choice/LevelLosses.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "tools/autoplayer/LevelWalk.h"

namespace tools {

using match3::LevelLoadController;
using match3::SessionAssistant;

constexpr int Moves = 200;  // so many that hardly anybody needs more

LevelTrial::LevelTrial(const match3::FieldData& level, std::uint64_t seed, const Terms& terms,
                       const std::string& scene)
    : seed(seed) {
    engine::World world;
    engine::Random::Seed(seed);
    engine::SceneObject& board = engine::Assets::Get<engine::Template>(scene)->Make();
    for (LevelLoadController* loader : world.All<LevelLoadController>()) {
        loader->AutoLoad = false;
    }
    match3::LevelLosses::withoutSave = terms.losses;
    LevelLoadController::LoadLevel(level, {.steps = Moves, .d = terms.difficulty});
    LevelWalk::ShowBoard();
    Bot& bot = board.Add<Bot>();
    bot.Loops = 0;
    bot.choice = terms.choice;
    bot.sees = terms.sees;
    bot.Work();
    Watch(world, bot);
    run = bot.LastRun();
}

void LevelTrial::Watch(engine::World& world, const Bot& bot) {
    constexpr int MostSeconds = 60;
    constexpr int MostSecondsOfAMove = 600;
    int events = 0;
    int moves = 0;
    int restless = 0;
    for (int quiet = 0; bot.IsWorking(); ++quiet) {
        if (quiet > MostSeconds * engine::Time::StepsPerSecond) {
            return Stop(SessionAssistant::DescribeBusy());
        }
        if (++restless > MostSecondsOfAMove * engine::Time::StepsPerSecond) {
            return Stop("the board never comes to rest");
        }
        if (match3::FieldAssistant::TakeLostPieces() > 0) {
            return Stop("a piece is in no cell");
        }
        world.Step();
        if (SessionAssistant::EventCount() != events) {
            events = SessionAssistant::EventCount();
            quiet = 0;
        }
        if (const auto* level = SessionAssistant::Logic(); level && level->MovesCount() != moves) {
            moves = level->MovesCount();
            restless = 0;
        }
    }
}

void LevelTrial::Stop(const std::string& why) {
    hungBy = why + "\n";
    for (const std::string& row : match3::BoardLetters::DescribeField()) {
        hungBy += "  " + row + "\n";
    }
}

}  // namespace tools
