#include "flow/location/LocationAssetManager.h"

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

}  // namespace flow
