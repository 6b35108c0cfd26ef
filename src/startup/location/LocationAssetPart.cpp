/*
 * Adds a location part to the current LocationAssetManager, by itself if autoStart is on.
 */
#include "startup/location/LocationAssetPart.h"

#include "startup/location/LocationAssetManager.h"

namespace startup {

FIELDS(LocationAssetPart::LocationSprites, spritePath, spriteRenderers)
FIELDS(LocationAssetPart::LocationSpritesAtlas, spriteAtlasName, assets)
FIELDS(LocationAssetPart::LocationPart, bundleName, atlases)
FIELDS(LocationAssetPart, locationParts, autoStart)

void LocationAssetPart::WhenStarted() {
    if (autoStart) {
        // Waits for the manager's event, since there may be no instance yet when the part starts.
        LocationAssetManager::OnStart.Add(this, &LocationAssetPart::OnStart);
    }
}

void LocationAssetPart::OnStart() {
    if (LocationAssetManager* manager = LocationAssetManager::Instance()) {
        manager->AddSubPart(*this);
    }
}

}  // namespace startup
