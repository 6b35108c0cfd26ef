#pragma once

#include "assets/ArraySO.h"
#include "flow/SceneSettings.h"

namespace flow {

// All scenes of the park; the first is where a player begins.
class ScenesArraySO : public assets::ArraySO<engine::Ref<SceneSettings>> {
    REFLECTED(engine::DataAsset)

    // The first for an empty or an unknown name; null when there is none at all.
    SceneSettings* GetSceneSettings(const std::string& name) const;
};

}  // namespace flow
