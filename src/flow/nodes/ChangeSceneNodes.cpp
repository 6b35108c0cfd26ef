#include "flow/SceneLoader.h"
#include "flow/SceneQuestion.h"
#include "flow/SceneSettings.h"
#include "story/graph/ActionManager.h"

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
        const bool isAsked = AskToChangeScene([self = engine::Ref(this)](bool goes) {
            if (self && self->IsRunningAtAll()) {
                self->Answer(goes);
            }
        });
        if (!isAsked) {
            Finish();
        }
    }

private:
    void Answer(bool goes) {
        story::ActionManager& scenes = *story::ActionManager::Instance();
        if (goes) {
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
