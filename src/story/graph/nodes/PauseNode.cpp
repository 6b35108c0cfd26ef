/*
 * Holds the scene for Duration seconds or, with WaitForAnyKey, until the accept button of the
 * dialogue window is pressed.
 */
#include "engine/base/IfAlive.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/TimedNode.h"

namespace story {

// TimedNode has no source file of its own, so its field is listed here.
FIELDS(TimedNode, Duration)

// Nothing happens for a while, or until the player taps.
class PauseNode : public TimedNode {
    REFLECTED(TimedNode)

    bool WaitForAnyKey = false;

    void Start() override {
        TimedNode::Start();
        if (WaitForAnyKey) {
            UICharacterDialogueWindow::Find()->ShowAcceptButton(
                engine::IfAlive(this, &PauseNode::OnAcceptButtonClick));
        }
    }
    // When a tap is awaited the clock has no say: Duration is ignored, and Hurry(), which only
    // moves _endTime, doesn't end the pause.
    bool IsOver() override { return !WaitForAnyKey && TimedNode::IsOver(); }

private:
    void OnAcceptButtonClick() {
        // A tap that comes after the step has ended must not finish it again.
        if (IsRunningAtAll()) {
            Finish();
        }
    }
};

FIELDS(PauseNode, WaitForAnyKey)

}  // namespace story
