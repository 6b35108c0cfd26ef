#include "flow/SceneLoader.h"
#include "flow/SceneSettings.h"
#include "story/graph/ActionManagerExtention.h"

namespace flow {

// Each scene of the park has its story in a folder of its own.
static const bool isTold = [] {
    story::ActionManagerExtention::Folder = [] {
        const SceneSettings* scene = SceneLoader::MainSceneSettings();
        return scene ? scene->actionsFolder : assets::AssetPlace();
    };
    return true;
}();

}  // namespace flow
