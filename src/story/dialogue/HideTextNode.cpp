#include "story/dialogue/HideTextNode.h"

#include "story/dialogue/UICharacterDialogueWindow.h"

namespace story {

FIELDS(HideTextNode)

static void HideTalk() {
    UICharacterDialogueWindow::Find()->HideDialoguePanel(false);
}

void HideTextNode::Start() {
    ActionNode::Start();
    HideTalk();
}

void HideTextNode::Update() {
    if (!UICharacterDialogueWindow::Find()->dialogueAnimation->IsAnimationPlaying()) {
        Finish();
    }
}

void HideTextNode::ForceFinish() {
    ActionNode::ForceFinish();
    if (UICharacterDialogueWindow::Find()->IsWindowCompletelyOpen()) {
        HideTalk();
    }
}

}  // namespace story
