#pragma once

namespace engine {
class SceneObject;
}

namespace startup {

struct AssetReferenceUtils {
    // For objects that belong to no window: brings everything below one its assets.
    static void LoadAssets(engine::SceneObject& object);
};

}  // namespace startup
