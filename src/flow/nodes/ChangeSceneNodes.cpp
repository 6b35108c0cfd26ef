#include "core/localization/Language.h"
#include "flow/SceneLoader.h"
#include "flow/SceneSettings.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace flow {

// Takes the player to another scene of the park; what follows happens there.
class ChangeSceneNode : public story::ActionNode {
    REFLECTED(story::ActionNode)

    std::string sceneName;

    void Start() override {
        ActionNode::Start();
        if (IsThere()) {
            Finish();
        } else {
            SwitchScene();
        }
    }
    void Finish() override {
        ActionNode::Finish();
        SceneLoader::OnSceneChanged.Remove(this, &ChangeSceneNode::OnSceneChanged);
    }

protected:
    virtual void SwitchScene() {
        SceneLoader::OnSceneChanged.Add(this, &ChangeSceneNode::OnSceneChanged);
        SceneLoader::Instance()->ChangeMainScene(sceneName);
        if (!IsThere()) {
            Finish();  // there is no such scene
        }
    }

private:
    bool IsThere() const {
        const SceneSettings* scene = SceneLoader::MainSceneSettings();
        return !scene || scene->sceneName == sceneName;
    }
    void OnSceneChanged(std::string, std::string next) {
        if (next == sceneName) {
            Finish();
        }
    }
};

// Asks first. Who would rather stay doesn't see the rest.
class ChangeSceneWithBreakDialogueNode : public ChangeSceneNode {
    REFLECTED(ChangeSceneNode)

    bool useSoftStop = false;  // nothing of the rest happens at all

    bool StopsSkipping() const override { return true; }

protected:
    void SwitchScene() override {
        auto* popup = ui::Window<ui::UIServicePopup>();
        if (!popup) {
            return Finish();
        }
        auto text = [](const char* key) { return core::Language::Get(key, "Common"); };
        popup->OpenPopup(
            [self = engine::Ref(this)](const core::PopupCallbackParameters& answer) {
                if (self && self->IsRunningAtAll()) {
                    self->Answer(answer.CallbackType == core::PopupCallbackType::Accepted);
                }
            },
            text("ChangeScene.Title"), text("LostConnectionPopup.OK"), text("Cancel"));
    }

private:
    void Answer(bool accepted) {
        story::ActionManager& scenes = *story::ActionManager::Instance();
        if (accepted) {
            ChangeSceneNode::SwitchScene();
        } else if (useSoftStop) {
            scenes.SoftStop();
        } else {
            Finish();
            scenes.DoForceComplete();
        }
    }
};

FIELDS(ChangeSceneNode, sceneName)
FIELDS(ChangeSceneWithBreakDialogueNode, useSoftStop)

}  // namespace flow
