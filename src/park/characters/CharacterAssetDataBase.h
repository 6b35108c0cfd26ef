#pragma once

#include "assets/AssetDataBase.h"
#include "park/paths/WaypointsManager.h"

namespace park {

// Everybody who can live in the park, by their names, and what goes with them.
class CharacterAssetDataBase : public assets::GameObjectDataBase {
    REFLECTED(assets::GameObjectDataBase)

    engine::Ref<WaypointsArraySO> waypointsDataBase;
    engine::Ref<assets::GameObjectDataBase> emotionDataBase;
};

}  // namespace park
