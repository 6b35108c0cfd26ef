#include "flow/location/LocationAssetManager.h"

#include "game/GameSteps.h"

namespace flow {

FIELDS(LocationAssetManager, subParts)

void LocationAssetManager::WhenCreated() {
    instance = this;
    OnStart.SetReady();
}

void LocationAssetManager::ShowAssets(bool show) {
    for (LocationAssetPart* part : subParts) {
        if (part) {
            part->Object().SetActive(show);
        }
    }
}

static const game::ParkStep showLocation(game::ParkEntry::ShowLocation, [] {
    if (auto* park = LocationAssetManager::Instance()) {
        park->ShowAssets(true);
    }
});

}  // namespace flow
