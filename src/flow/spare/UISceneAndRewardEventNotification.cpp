#include "events/icons/UIRewardEventNotification.h"
#include "flow/SceneLoader.h"

namespace flow {

// The icon of an event that happens in another scene of the park, and leads there.
class UISceneAndRewardEventNotification : public events::UIRewardEventNotification {
    REFLECTED(events::UIRewardEventNotification)

    std::string sceneName;

    void OnSelect() override {
        if (!sceneName.empty() && sceneName != Scenes::Active()) {
            SceneLoader::Instance()->ChangeMainScene(sceneName);
        }
        UIRewardEventNotification::OnSelect();
    }
};

FIELDS(UISceneAndRewardEventNotification, sceneName)

}  // namespace flow
