#pragma once

#include <vector>

#include "core/util/ReadyEvent.h"
#include "flow/location/LocationAssetPart.h"

namespace flow {

// Knows the parts of the park's scene, and hides them while a level is played over it.
class LocationAssetManager : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<LocationAssetPart> subParts;

    static LocationAssetManager* Instance() { return instance; }
    static inline core::ReadyEvent OnStart;  // the first one is there

    void AddSubPart(LocationAssetPart& part);
    void ShowAssets(bool show);
    void LinkBuildings();  // the scene takes over what its buildings wear

    void WhenCreated() override;

private:
    bool isLinked = false;
    static inline engine::Ref<LocationAssetManager> instance;
};

}  // namespace flow
