#include "flow/location/LocationAssetPart.h"

#include "engine/base/Log.h"
#include "flow/location/LocationAssetManager.h"
#include "park/buildings/BuildingSmartGameObject.h"
#include "park/buildings/LocationController.h"

namespace flow {

FIELDS(LocationAssetPart::LocationSprites, spritePath, spriteRenderers)
FIELDS(LocationAssetPart::LocationSpritesAtlas, spriteAtlasName, assets)
FIELDS(LocationAssetPart::LocationPart, bundleName, atlases)
FIELDS(LocationAssetPart, locationParts, autoStart, buildings, linkSkins)

void LocationAssetPart::WhenStarted() {
    if (autoStart) {
        LocationAssetManager::OnStart.Add(this, &LocationAssetPart::OnStart);
    }
}

void LocationAssetPart::OnStart() {
    if (LocationAssetManager* manager = LocationAssetManager::Instance()) {
        manager->AddSubPart(*this);
    }
}

void LocationAssetPart::LinkBuildings() {
    if (std::exchange(buildingsLinked, true)) {
        return;
    }
    for (park::BuildingGameObject* object : buildings) {
        if (park::Building* building = park::LocationController::Find(object->buildingName)) {
            building->SetGameObject(*object);
        } else {
            engine::Log::Error("The park has no building {0}", object->buildingName);
        }
    }
}

void LocationAssetPart::LinkSkins() {
    if (std::exchange(skinsLinked, true)) {
        return;
    }
    for (park::BuildingSkinComponent* skin : linkSkins) {
        park::Building* building = park::LocationController::Find(skin->linkBuilding);
        if (auto* smart = dynamic_cast<park::BuildingSmartGameObject*>(
                building ? building->Object.Get() : nullptr)) {
            smart->buildingSkinComponents.emplace_back(skin);
        }
    }
}

}  // namespace flow
