#pragma once

#include <memory>
#include <string>

#include "core/util/MonoSingleton.h"
#include "park/buildings/Building.h"

namespace park {

// All buildings of the park, by name. They are there from the start of the game on;
// flow::ParkLoader brings the scene that shows them.
class LocationController : public core::MonoSingleton<LocationController> {
    REFLECTED(core::MonoSingleton<LocationController>)

    engine::Ref<BuildingsSettings> settings;

    // Builds them anew. False, and said in the log, when there are no settings.
    bool ReadConfig(BuildingsSettings* buildings);

    core::OrderedMap<std::string, std::unique_ptr<Building>>& GetBuildings() { return _buildings; }
    Building* GetBuildingByName(const std::string& nameId);
    // The same where there may be no park at all.
    static Building* Find(const std::string& nameId);

    // As the story says. A name that nobody has changes nothing.
    void ProgressBuilding(const std::string& buildingName, const std::string& skinName);
    void ProgressCraftStage(const std::string& buildingName, const std::string& craftStageName);
    void ProgressLastSkinBuilding(const std::string& buildingName);

    void ContinueTimedBuilds();  // after a save was applied: each finds its quest again
    void UpdateSkins();          // each shows what it wears, at once

    void EachStep() override;

private:
    core::OrderedMap<std::string, std::unique_ptr<Building>> _buildings;
};

}  // namespace park
