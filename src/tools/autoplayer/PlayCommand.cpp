/*
 * Adds the script command that lets the computer play the open level: it asks the level's Bot for
 * a number of moves, then steps the script until the bot stops working or the level is finished.
 */
#include <limits>

#include "engine/script/Script.h"
#include "match3/moves/SessionAssistant.h"
#include "tools/autoplayer/Bot.h"

namespace tools {

static void PlayMoves(engine::Script& script, engine::Script::Words words) {
    if (!match3::SessionAssistant::Logic()) {
        throw engine::ScriptError("no level is open");
    }
    // Without a number the largest int serves as no limit, so the end of the level is what stops
    // the play.
    const int moves =
        words.empty() ? std::numeric_limits<int>::max() : engine::ScriptNumber<int>(words, 0);
    constexpr double MostSeconds = 1800;
    auto& bot = match3::SessionAssistant::Main().Object().GetOrAdd<Bot>();
    bot.Help(moves);
    auto isOver = [&] {
        return !bot.IsWorking() || match3::SessionAssistant::Logic()->IsFinished();
    };
    script.StepUntil(isOver, "the end of the level", MostSeconds);
}

static const engine::ScriptCommand playMoves{
    "play [MOVES]", "the computer makes so many moves, or plays the level to its end", PlayMoves};

}  // namespace tools
