#include <atomic>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"

namespace tools {

static void PlayByItself(engine::Script& script, engine::Script::Words words) {
    const int seconds = engine::ScriptNumber<int>(words, 0);
    std::atomic<int> errors = 0;
    int listener = engine::Log::AddListener([&errors](engine::LogLevel level, const std::string&) {
        errors += level == engine::LogLevel::Error;
    });
    engine::SceneObject& player =
        engine::Assets::Get<engine::Template>("tools:scenes/SelfPlay")->Make();
    script.Step(engine::Time::StepsFor(seconds));
    player.Destroy();
    engine::Log::RemoveListener(listener);
    if (errors > 0) {
        throw engine::ScriptError(engine::Format("{0} errors in the log", errors.load()));
    }
}

static const engine::ScriptCommand selfPlay{
    "selfplay SECONDS", "the computer plays level after level for so long", PlayByItself};

}  // namespace tools
