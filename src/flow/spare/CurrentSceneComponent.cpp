#include "core/types/GameConstants.h"
#include "engine/scene/SceneObject.h"
#include "flow/SceneLoader.h"

namespace flow {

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
        const std::string current = scene ? scene->sceneName : core::GameConstants::MAIN_SCENE;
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

}  // namespace flow
