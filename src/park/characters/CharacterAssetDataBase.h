#pragma once

#include "assets/AssetDataBase.h"
#include "park/paths/WaypointsManager.h"

namespace park {

// Everybody who can live in the park, by their names, and what goes with them.
class CharacterAssetDataBase : public assets::GameObjectDataBase {
    REFLECTED(assets::GameObjectDataBase)

    engine::Ref<WaypointsArraySO> waypointsDataBase;
    engine::Ref<assets::GameObjectDataBase> emotionDataBase;

    // Who rests while a group of the CullingManager is out of sight.
    struct CullingItem {
        REFLECTED()
        std::string name;
        bool enable = false;
        std::string groupName;
    };
    std::vector<CullingItem> cullingGroups;
};

}  // namespace park
