/*
 * Adds two script commands that go through a line of levels and picture it. Both read their words
 * with LineOf and FileOf and leave the work to Walk, which fills in the ScreenshotBotSettings,
 * starts the bot and steps the script until the bot has finished. The first uses the ScreenshotBot
 * on the main session's object and gives it a file name to fill in for each level. The second
 * hands over a LevelSheet, itself a ScreenshotBot, with an empty path, and saves the page once
 * when the walk is over.
 */
#include "core/util/Settings.h"
#include "engine/scene/World.h"
#include "engine/script/Script.h"
#include "levelscreen/lessons/FUEController.h"
#include "match3/moves/SessionAssistant.h"
#include "tools/autoplayer/LevelNames.h"
#include "tools/autoplayer/LevelSheet.h"

// Pictures of all levels of a line, for those who make them.

namespace tools {

using engine::Script;
using engine::ScriptError;
using settings::LevelBalanceGroup;

// The second word, or the main line.
static const LevelBalanceGroup& LineOf(Script::Words words) {
    const std::string name = words.size() > 1 ? words[1].text : "levels";
    const LevelBalanceGroup* line = LevelNames::FindLine(name);
    return line ? *line : throw ScriptError("there is no line of levels \"" + name + "\"");
}

// A throw as one branch leaves the other an lvalue, so this is the word's own text and no copy; it
// is good as long as the words are.
static const std::string& FileOf(Script::Words words) {
    return words.empty() ? throw ScriptError("a file's name is missing") : words[0].text;
}

static void Walk(Script& script, ScreenshotBot& bot, const LevelBalanceGroup& line,
                 const std::string& path) {
    levelscreen::FUEController::Skip();
    // The bot keeps referring to these settings while it walks. minLevel and randomSeed aren't set
    // here, so they stay as the settings have them.
    auto& settings = core::Settings::Get<ScreenshotBotSettings>();
    settings.path = path;
    settings.match3Type = line.type;
    settings.match3TypeKey = line.key;
    // The bot stops before maxLevel, hence the one more: 40 levels give 41, and the last picture
    // is of level 40.
    settings.maxLevel = static_cast<int>(line.levels.size()) + 1;
    bot.SetBot(settings);
    while (bot.IsWalking()) {
        // Ends at a due picture or at the end of the walk; without the second condition the wait
        // after the last level would have nothing to end it.
        script.StepUntil([&] { return bot.WaitsForFrame() || !bot.IsWalking(); }, "a level");
        if (script.host.drawFrame) {
            script.host.drawFrame();
        }
    }
}

static void TakeScreenshots(Script& script, Script::Words words) {
    if (!match3::SessionAssistant::HasMain()) {
        throw ScriptError("no level is open");
    }
    auto& bot = match3::SessionAssistant::Main().Object().GetOrAdd<ScreenshotBot>();
    Walk(script, bot, LineOf(words), FileOf(words));
}

static void PrintSheet(Script& script, Script::Words words) {
    const std::vector<LevelSheet*> sheets = engine::World::Current().All<LevelSheet>();
    if (sheets.empty()) {
        throw ScriptError("the scene workshop:scenes/LevelSheet isn't open");
    }
    const LevelBalanceGroup& line = LineOf(words);
    sheets[0]->Begin(line);
    Walk(script, *sheets[0], line, "");
    sheets[0]->ShowPage();
    script.Step(2);
    if (script.host.savePicture) {
        script.host.savePicture(FileOf(words));
    }
}

static const engine::ScriptCommand commands[]{
    {"screenshots FILE [LINE]",
     "a picture of each level of a line, in the scene of levels; {0} in FILE is its number",
     TakeScreenshots},
    {"sheet FILE [LINE]", "all levels of a line on one page, for scripts/level-sheet", PrintSheet}};

}  // namespace tools
