#include "story/dialogue/HideTextNode.h"

#include "story/dialogue/UICharacterDialogueWindow.h"

namespace story {

FIELDS(HideTextNode)

static void HideTalk() {
    UICharacterDialogueWindow& window = *UICharacterDialogueWindow::Find();
    window.HideDialoguePanel(false);
    // Awaits BaseCharacter: the bubble over whoever spoke last goes, too.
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
