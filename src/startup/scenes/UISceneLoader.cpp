#include "game/GameConstants.h"
#include "startup/scenes/Scenes.h"

namespace startup {

// For buttons that begin again from another scene.
class UISceneLoader : public engine::Component {
    REFLECTED(engine::Component)
    std::string sceneName = game::GameConstants::SPLASH_SCENE;

    void LoadScene() { Scenes::Load(sceneName, LoadSceneMode::Single); }
};

FIELDS(UISceneLoader, sceneName)
METHODS(UISceneLoader, LoadScene)

}  // namespace startup
