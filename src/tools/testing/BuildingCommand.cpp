#include "engine/script/Script.h"
#include "game/save/StorageController.h"
#include "park/buildings/BuildingSmartGameObject.h"
#include "park/buildings/LocationController.h"

namespace tools {

using engine::Script;
using engine::ScriptError;
using park::Building;
using park::BuildingTransitionType;

static Building& Named(Script::Words words) {
    Building* building = park::LocationController::Find(words.empty() ? "" : words[0].text);
    return building ? *building : throw ScriptError("the park has no such building");
}

// As the story does, which saves at its end.
static void Restore(Script&, Script::Words words) {
    Building& building = Named(words);
    const std::string look = words.size() > 1 ? words[1].text : "";
    if (park::BuildingSkinOption* chosen = building.SkinOptions.Find(look)) {
        const bool isNew = !building.IsCustomizable();
        building.MakeCustomizeable();
        chosen->Purchased = true;
        building.ChangeCustomizeSkin(look, isNew ? BuildingTransitionType::MakeCustomizable
                                                 : BuildingTransitionType::FreeCustomization);
    } else if (look == building.DefaultSkin.Name || building.SkinProgress.Contains(look)) {
        building.StepProgress(look, BuildingTransitionType::Progress);
    } else {
        throw ScriptError("it has no such look");
    }
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

static const engine::ScriptCommand restore{
    "building NAME LOOK", "becomes that: building gate work, then building gate 2", Restore};

// What stands in the park, but for the ruins: "gate work, cafe 2".
static std::string Seen() {
    std::string seen;
    for (auto& [name, building] : park::LocationController::Instance()->GetBuildings()) {
        auto* object = dynamic_cast<park::BuildingSmartGameObject*>(building->Object.Get());
        std::string looks;
        for (park::BuildingSkinComponent* look :
             object ? object->buildingSkinComponents
                    : engine::Refs<park::BuildingSkinComponent>()) {
            looks += look->Object().IsOn() ? " " + look->Object().Name() : "";
        }
        if (!looks.empty() && looks != " " + building->DefaultSkin.Name) {
            seen += (seen.empty() ? "" : ", ") + name + looks;
        }
    }
    return seen;
}

static const engine::ScriptValue seen{"buildings", Seen};

}  // namespace tools
