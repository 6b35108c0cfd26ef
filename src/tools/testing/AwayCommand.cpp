#include "engine/base/Clock.h"
#include "engine/scene/World.h"
#include "engine/script/Script.h"

namespace tools {

// The game stands still meanwhile, as a phone has it.
static void LookAway(engine::Script& script, engine::Script::Words words) {
    engine::World& world = engine::World::Current();
    world.SetFocused(false);
    world.SetPaused(true);
    engine::Clock::Advance(engine::ScriptNumber<double>(words, 0));
    world.SetPaused(false);
    world.SetFocused(true);
    script.Step(1);
}

static const engine::ScriptCommand away{
    "away SECONDS",
    "the player looks at another program for so long, perhaps at the store's own window", LookAway};

}  // namespace tools
