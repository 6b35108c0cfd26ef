#include "flow/location/LocationAssetManager.h"

#include "game/GameSteps.h"
#include "park/buildings/LocationController.h"

namespace flow {

FIELDS(LocationAssetManager, subParts)

void LocationAssetManager::WhenCreated() {
    instance = this;
    OnStart.SetReady();
}

void LocationAssetManager::AddSubPart(LocationAssetPart& part) {
    subParts.emplace_back(&part);
    if (isLinked) {
        LinkBuildings();
    }
}

void LocationAssetManager::ShowAssets(bool show) {
    for (LocationAssetPart* part : subParts) {
        if (part) {
            part->Object().SetActive(show);
        }
    }
}

void LocationAssetManager::LinkBuildings() {
    isLinked = true;
    for (LocationAssetPart* part : subParts) {
        part->LinkBuildings();
    }
    for (LocationAssetPart* part : subParts) {
        part->LinkSkins();
    }
    if (auto* location = park::LocationController::Instance()) {
        location->UpdateSkins();
    }
}

static const game::ParkStep showLocation(game::ParkEntry::ShowLocation, [] {
    if (auto* park = LocationAssetManager::Instance()) {
        park->ShowAssets(true);
    }
});

}  // namespace flow
