#include "flow/ScenesArraySO.h"

#include "engine/base/Log.h"

namespace flow {

FIELDS(ScenesArraySO, array)

SceneSettings* ScenesArraySO::GetSceneSettings(const std::string& name) const {
    auto found = std::ranges::find_if(
        array, [&name](const SceneSettings* scene) { return scene && scene->sceneName == name; });
    if (found != array.end()) {
        return *found;
    }
    if (!name.empty()) {
        engine::Log::Error("Scene {0} is null in SceneSettings.", name);
    }
    return array.empty() ? nullptr : array.front().Get();
}

}  // namespace flow
