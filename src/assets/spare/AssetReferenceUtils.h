#pragma once

namespace engine {
class SceneObject;
}  // namespace engine

namespace assets {

struct AssetReferenceUtils {
    // For objects that belong to no window: brings everything below one its assets.
    static void LoadAssets(engine::SceneObject& object);
};

}  // namespace assets
