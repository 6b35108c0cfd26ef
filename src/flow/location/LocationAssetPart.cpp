#include "flow/location/LocationAssetPart.h"

#include "flow/location/LocationAssetManager.h"

namespace flow {

FIELDS(LocationAssetPart::LocationSprites, spritePath, spriteRenderers)
FIELDS(LocationAssetPart::LocationSpritesAtlas, spriteAtlasName, assets)
FIELDS(LocationAssetPart::LocationPart, bundleName, atlases)
FIELDS(LocationAssetPart, locationParts, autoStart)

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

}  // namespace flow
