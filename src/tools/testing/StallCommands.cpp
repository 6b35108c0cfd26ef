#include "engine/base/Clock.h"
#include "engine/script/Script.h"
#include "park/stalls/BuildManager.h"

namespace tools {

using engine::Script;
using engine::ScriptError;
using park::BuildManager;

static void OpenStalls(Script&, Script::Words) {
    BuildManager::Instance()->available = true;
}

static void PlaceStall(Script&, Script::Words words) {
    BuildManager* manager = BuildManager::Instance();
    park::BusinessItem* item =
        manager && !words.empty() ? manager->GetItemById(words[0].text) : nullptr;
    if (!item) {
        throw ScriptError("a stall, like ice");
    }
    manager->StartBuild(*item);
}

static void PassHours(Script&, Script::Words words) {
    engine::Clock::Advance(engine::ScriptNumber<double>(words, 0) * 3600);
}

// "ice 1 level 2, lemonade 3 level 1"
static std::string StandingStalls() {
    std::string all;
    for (auto& item : BuildManager::Instance()->items) {
        const park::BusinessBuilding* building = item->BusinessBuilding;
        if (building && building->buildZone) {
            all += engine::Format("{0}{1} {2} level {3}", all.empty() ? "" : ", ", item->id,
                                  building->buildZone->id, item->CurrentLevel + 1);
        }
    }
    return all;
}

static const engine::ScriptValue stallValues[] = {{"stalls", StandingStalls}};

static const engine::ScriptCommand stallCommands[] = {
    {"stalls", "the player can have stalls, before the story is so far", OpenStalls},
    {"stall NAME", "the player chooses a place for it: stall ice", PlaceStall},
    {"later HOURS", "so much time passes on the clock, and nothing else happens", PassHours},
};

}  // namespace tools
