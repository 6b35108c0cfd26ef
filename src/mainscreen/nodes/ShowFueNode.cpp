#include "mainscreen/nodes/ShowFueNode.h"

#include "mainscreen/lessons/UIGameFUEWindow.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

FIELDS(ShowFueNode, stageName, shouldWaitForFinish)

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
    const bool wasShown = IsRunningAtAll() || IsCompleted();
    ActionNode::ForceFinish();
    if (!wasShown) {
        ShowFUE();
    }
}

}  // namespace mainscreen
