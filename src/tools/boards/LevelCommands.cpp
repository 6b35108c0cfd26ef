#include "engine/script/Script.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace tools {

using match3::SessionAssistant;

static match3::LevelLogic& OpenLevel() {
    if (!SessionAssistant::Logic()) {
        throw engine::ScriptError("no level is open");
    }
    return *SessionAssistant::Logic();
}

static const engine::ScriptValue levelPlayed("level", [] {
    return std::to_string(match3::LevelLoadController::CurrentLevel);
});

static const engine::ScriptCommand commands[]{
    {"win", "reaches all goals of the open level",
     [](engine::Script&, engine::Script::Words) { OpenLevel().ForceFinish(); }},
    {"moves COUNT", "so many moves are left; with none the level is lost",
     [](engine::Script&, engine::Script::Words words) {
         OpenLevel();
         SessionAssistant::SetMovesCount(engine::ScriptNumber<int>(words, 0));
     }}};

}  // namespace tools
