/*
 * Treats one skin of one building as a product: the skin's Purchased flag tells whether it is
 * owned, and DoAction sets its status and shows it without a transition. If the building or the
 * skin is not found, it counts as not owned and DoAction does nothing.
 */
#include "game/products/SingleSource.h"
#include "park/buildings/LocationController.h"

namespace park {

// A look of a building: from now on it can be had, and it is shown.
class BuildingProductSource : public game::SingleSource {
    REFLECTED(game::SingleSource)

    std::string buildingName;
    std::string buildingSkinName;
    Status buildingSkinStatus = Status::unlocked;

    bool IsOwned() const override {
        const BuildingSkinOption* skin = Skin();
        return skin && skin->Purchased;
    }
    void DoAction(int) override {
        if (BuildingSkinOption* skin = Skin()) {
            skin->status = buildingSkinStatus;
            // Needs no null check, because Skin() has just found the same building.
            LocationController::Find(buildingName)
                ->UpdateGameObjectSkin(buildingSkinName, BuildingTransitionType::None);
        }
    }
    // Stays 0 for an owned look too; IsOwned is what tells.
    int GetProductBalance() const override { return 0; }

private:
    BuildingSkinOption* Skin() const {
        Building* building = LocationController::Find(buildingName);
        return building ? building->SkinOptions.Find(buildingSkinName) : nullptr;
    }
};

FIELDS(BuildingProductSource, buildingName, buildingSkinName, buildingSkinStatus)

}  // namespace park
