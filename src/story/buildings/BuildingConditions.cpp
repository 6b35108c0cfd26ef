/*
 * Answers the story graph's questions about buildings; Update() leaves the answer in `_state`. Two
 * nodes ask the buildings that LocationController finds, the third reads what was saved for a
 * named scene.
 */
#include "engine/base/FindIn.h"
#include "game/save/SavePart.h"
#include "park/ParkNames.h"
#include "park/ScenesData.h"
#include "park/buildings/LocationController.h"
#include "story/graph/ConditionActionNode.h"

namespace story {

using park::Building;

// Whether a building is restored.
class BuildingCompliteNode : public ConditionActionNode {
    REFLECTED(ConditionActionNode)

    park::BuildingName buildingName;
    bool isBuilded = true;

    void Update() override {
        if (const Building* building = park::LocationController::Find(buildingName)) {
            // Customizable counts as restored too. `isBuilded` false turns the question round: a
            // restored building then gives no. If the building isn't found, the former answer
            // stands.
            _state = (building->IsCustomizable() || building->IsBuilded()) == isBuilded;
        }
    }
};

// What it wears.
class BuildingCurrentSkinNode : public ConditionActionNode {
    REFLECTED(ConditionActionNode)

    park::BuildingName buildingName;
    std::string buildingCurrentSkin;

    void Update() override {
        const Building* building = park::LocationController::Find(buildingName);
        // A building that isn't found gives no, whatever look was asked for.
        _state = building && building->CurrentSkin() == buildingCurrentSkin;
    }
};

// Whether one in another scene of the park is restored. No for a scene where nobody has been.
class BuildingCompleteOnSceneNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    park::BuildingName buildingName;
    std::string sceneName;
    bool isBuilded = true;

    void Update() override {
        auto there = game::Saved<park::ScenesData>().GetSceneData(sceneName);
        // Without data for the scene the answer is no even if `isBuilded` is false, so "not
        // restored" needs a saved scene as well.
        _state = there && IsRestored(there->bd) == isBuilded;
    }

private:
    bool IsRestored(const park::BuildingData& data) const {
        auto* saved =
            engine::FindIn(data.buildings, buildingName, &park::BuildingData::SBuilding::Name);
        // A building that the scene's data doesn't list counts as Default and so as not restored;
        // with `isBuilded` false the answer is then yes.
        auto state = saved ? static_cast<Building::State>(saved->State) : Building::State::Default;
        return state == Building::State::Built || state == Building::State::Customizeable;
    }
};

FIELDS(BuildingCompliteNode, buildingName, isBuilded)
FIELDS(BuildingCurrentSkinNode, buildingName, buildingCurrentSkin)
FIELDS(BuildingCompleteOnSceneNode, buildingName, sceneName, isBuilded)

}  // namespace story
