#include "park/camera/CameraController.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/ActionNode.h"

namespace story {

// The curtain goes up: the park's buttons make room.
class ShowCutSceneNode : public WaitNode {
    REFLECTED(WaitNode)

    void Start() override {
        ActionNode::Start();
        UICharacterDialogueWindow::Find()->OpenCutScene();
    }
    bool IsOver() override { return UICharacterDialogueWindow::Find()->IsWindowCompletelyOpen(); }
};

// The curtain comes down, and the park belongs to the player again.
class HideCutSceneNode : public WaitNode {
    REFLECTED(WaitNode)

    void Start() override {
        ActionNode::Start();
        Hide();
    }
    bool IsOver() override { return UICharacterDialogueWindow::Find()->IsWindowCompletelyClosed(); }

    void Finish() override {
        ShowPanel();
        ActionNode::Finish();
    }
    void ForceFinish() override {
        ActionNode::ForceFinish();
        Hide();
        ShowPanel();
    }

private:
    static void Hide() {
        UICharacterDialogueWindow::Find()->HideCutScene();
        if (auto* camera = park::CameraController::Instance()) {
            camera->ResetTargetTransform();
            camera->ZoomCamera(1);
            camera->IsFreezed = false;
        }
    }
    static void ShowPanel() {
        if (ui::IGameScreen* screen = ui::IGameScreen::Find()) {
            screen->ShowDefaultPanel();
        }
    }
};

// Lets the park be seen while the talk rests.
class PauseCutSceneNode : public InstantNode {
    REFLECTED(InstantNode)

    bool isPaused = false;
    bool isHideDialoguePanel = false;

    void Apply() override {
        UICharacterDialogueWindow& window = *UICharacterDialogueWindow::Find();
        window.PauseCutScene(isPaused);
        if (isHideDialoguePanel) {
            isPaused ? window.HideCutScene() : window.ShowDialoguePanel();
        }
    }
};

class DialogueAnimationNode : public WaitNode {
    REFLECTED(WaitNode)

    std::string dialogueObjectName;
    DialogueObjectActionType type = DialogueObjectActionType::Show;

    void Start() override {
        ActionNode::Start();
        UICharacterDialogueWindow::Find()->PlayDialogueAnimation(dialogueObjectName, type);
    }
    bool IsOver() override {
        return !UICharacterDialogueWindow::Find()->IsAnimationPlaying(dialogueObjectName);
    }
};

class ChangeDialogueSpriteNode : public InstantNode {
    REFLECTED(InstantNode)

    std::string dialogueObjectName;
    PortraitName spriteName;
    DialogueGameObjectSpriteType spriteType = DialogueGameObjectSpriteType::Default;

    void Apply() override {
        UICharacterDialogueWindow::Find()->ChangeDialogueSprite(dialogueObjectName, spriteType,
                                                                spriteName);
    }
    Skipped WhenSkipped() const override { return Skipped::Passes; }
};

FIELDS(ShowCutSceneNode)
FIELDS(HideCutSceneNode)
FIELDS(PauseCutSceneNode, isPaused, isHideDialoguePanel)
FIELDS(DialogueAnimationNode, dialogueObjectName, type)
FIELDS(ChangeDialogueSpriteNode, dialogueObjectName, spriteName, spriteType)

}  // namespace story
