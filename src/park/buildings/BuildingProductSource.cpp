#include "game/products/ShownSource.h"
#include "park/buildings/LocationController.h"

namespace park {

// A look of a building: from now on it can be had, and it is shown.
class BuildingProductSource : public game::ShownSource {
    REFLECTED(game::ShownSource)

    std::string buildingName;
    std::string buildingSkinName;
    Status buildingSkinStatus = Status::unlocked;

    void DoAction(int) override {
        Building* building = LocationController::Find(buildingName);
        if (auto* skin = building ? building->SkinOptions.Find(buildingSkinName) : nullptr) {
            skin->status = buildingSkinStatus;
            building->UpdateGameObjectSkin(buildingSkinName, BuildingTransitionType::None);
        }
    }
};

FIELDS(BuildingProductSource, buildingName, buildingSkinName, buildingSkinStatus)

}  // namespace park
