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

static std::string SecondWord(std::string_view name) {
    return std::string(name.substr(std::min(name.size(), name.find(' ') + 1)));
}

// "stall ice" is the one that stands or is carried, "place 3" a place for one.
static engine::SceneObject* FindStall(std::string_view name) {
    BuildManager* manager = BuildManager::Instance();
    const park::BusinessItem* item = manager ? manager->GetItemById(SecondWord(name)) : nullptr;
    return item && item->BusinessBuilding ? &item->BusinessBuilding->Object() : nullptr;
}

static engine::SceneObject* FindPlace(std::string_view name) {
    BuildManager* manager = BuildManager::Instance();
    const park::BuildZone* zone =
        manager ? manager->FindBuildZoneByID(std::atoi(SecondWord(name).c_str())) : nullptr;
    return zone ? &zone->Object() : nullptr;
}

static const engine::ScriptNames stallNames("stall", FindStall);
static const engine::ScriptNames placeNames("place", FindPlace);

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
