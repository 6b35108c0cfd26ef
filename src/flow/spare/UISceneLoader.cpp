#include "core/types/GameConstants.h"
#include "flow/Scenes.h"

namespace flow {

// For buttons that begin again from another scene.
class UISceneLoader : public engine::Component {
    REFLECTED(engine::Component)
    std::string sceneName = core::GameConstants::SPLASH_SCENE;

    void LoadScene() { Scenes::Load(sceneName, LoadSceneMode::Single); }
};

FIELDS(UISceneLoader, sceneName)
METHODS(UISceneLoader, LoadScene)

}  // namespace flow
