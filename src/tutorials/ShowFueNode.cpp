/*
 * Starts a tutorial from a story node, which finishes at once or stays unfinished until
 * OnFUEComplete calls Finish(). Start() goes by the answer of ShowFUE(), which the queued kind
 * overrides, and Finish() takes the listener away again.
 */
#include "tutorials/ShowFueNode.h"

#include "game/FUEController.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/windows/UIMainController.h"

namespace tutorials {

FIELDS(ShowFueNode, stageName, shouldWaitForFinish)
FIELDS(ShowFueInQueNode, checkSave, afterLevel)

bool ShowFueNode::ShowFUE() {
    return UIGameFUEWindow::Show(stageName, UIGameFUEWindow::Turn::InScene);
}

// Without the tutorial there is nothing to wait for.
void ShowFueNode::Start() {
    ActionNode::Start();
    if (!ShowFUE() || !shouldWaitForFinish) {
        Finish();
    } else {
        ui::Window<UIGameFUEWindow>()->OnFUEComplete.Add(this, &ShowFueNode::Finish);
    }
}

void ShowFueNode::Finish() {
    ActionNode::Finish();
    if (auto* window = ui::MadeWindow<UIGameFUEWindow>()) {
        window->OnFUEComplete.Remove(this, &ShowFueNode::Finish);
    }
}

// It is shown all the same, once.
void ShowFueNode::ForceFinish() {
    // Asked before the base call, which may change the state.
    const bool wasShown = IsRunningAtAll() || IsCompleted();
    ActionNode::ForceFinish();
    if (!wasShown) {
        ShowFUE();
    }
}

bool ShowFueInQueNode::ShowFUE() {
    if (afterLevel) {
        game::FUEController::ScheduleFUE(stageName);
        // Only scheduled, so Start() finishes without waiting.
        return false;
    }
    // A node that waits can't queue: the queue waits for the scene's end, and the scene would wait
    // for the tutorial.
    return !(checkSave && game::FUEController::IsFUEScheduled(stageName)) &&
           UIGameFUEWindow::Show(stageName, shouldWaitForFinish ? UIGameFUEWindow::Turn::InScene
                                                                : UIGameFUEWindow::Turn::InQueue);
}

}  // namespace tutorials
