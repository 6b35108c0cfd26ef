/*
 * Publishes the location's manager and switches its parts on or off together.
 */
#include "startup/location/LocationAssetManager.h"

namespace startup {

FIELDS(LocationAssetManager, subParts)

void LocationAssetManager::WhenCreated() {
    instance = this;
    // Follows the instance, which listeners look up.
    OnStart.SetReady();
}

void LocationAssetManager::ShowAssets(bool show) {
    for (LocationAssetPart* part : subParts) {
        if (part) {
            part->Object().SetActive(show);
        }
    }
}

}  // namespace startup
