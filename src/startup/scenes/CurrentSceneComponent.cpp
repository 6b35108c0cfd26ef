#include "engine/scene/SceneObject.h"
#include "game/GameConstants.h"
#include "startup/scenes/SceneLoader.h"

namespace startup {

// Shows objects only in the park scene that they belong to.
class CurrentSceneComponent : public engine::Component {
    REFLECTED(engine::Component)

    struct SceneData {
        REFLECTED()
        std::string sceneName;
        engine::Ref<engine::SceneObject> gameObject;
    };
    std::vector<SceneData> datas;  // an object may stand here once for each of its scenes

    void WhenEnabled() override {
        const SceneSettings* scene = SceneLoader::MainSceneSettings();
        const std::string current = scene ? scene->sceneName : game::GameConstants::MAIN_SCENE;
        for (SceneData& data : datas) {
            data.gameObject->SetActive(false);
        }
        for (SceneData& data : datas) {
            if (data.sceneName == current) {
                data.gameObject->SetActive(true);
            }
        }
    }
};

FIELDS(CurrentSceneComponent::SceneData, sceneName, gameObject)
FIELDS(CurrentSceneComponent, datas)

}  // namespace startup
