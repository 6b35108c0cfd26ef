/*
 * Carries the state of the buildings between the live LocationController and a list that is saved.
 * Update rebuilds the list from the buildings. Apply goes the other way: for each entry the
 * purchases come first, then state and look, and the timed builds go on last.
 */
#include "park/buildings/BuildingData.h"

#include "game/save/SavePart.h"
#include "park/buildings/LocationController.h"

namespace park {

FIELDS(BuildingData::SBuilding, Name, CurrentSkin, State, Skins)
FIELDS(BuildingData, buildings)

static const game::SavePart<BuildingData> buildingData("buildingData");

void BuildingData::Update() {
    LocationController* location = LocationController::Instance();
    // With no buildings loaded the list stays as it was, instead of being emptied.
    if (!location || location->GetBuildings().Empty()) {
        return;
    }
    buildings.clear();
    for (auto& [name, building] : location->GetBuildings()) {
        if (!building->IsCustomizable() && !building->ForceSave) {
            continue;
        }
        SBuilding& saved = buildings.emplace_back();
        saved.Name = name;
        saved.CurrentSkin = building->CurrentSkin();
        saved.State = static_cast<int>(building->CurrentState());
        for (auto& [skin, option] : building->SkinOptions) {
            if (option.Purchased) {
                saved.Skins.push_back(skin);
            }
        }
    }
}

void BuildingData::Apply() {
    LocationController* location = LocationController::Instance();
    if (!location) {
        return;
    }
    for (const SBuilding& saved : buildings) {
        Building* building = location->GetBuildingByName(saved.Name);
        // A saved name that the park does not know is passed over, as is an unknown skin below.
        if (!building) {
            continue;
        }
        for (const std::string& skin : saved.Skins) {
            if (BuildingSkinOption* option = building->SkinOptions.Find(skin)) {
                option->Purchased = true;
                option->status = Status::unlocked;
            }
        }
        building->Restore(static_cast<Building::State>(saved.State), saved.CurrentSkin);
    }
    // Has to wait until every state is restored, since it looks through the buildings for those
    // still in building.
    location->ContinueTimedBuilds();
}

}  // namespace park
