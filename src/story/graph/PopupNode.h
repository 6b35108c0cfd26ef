#pragma once

#include "story/graph/ActionNode.h"
#include "ui/windows/UIPopupWindow.h"

namespace story {

// The scene goes on when the player has closed a popup. Who skips the scene sees it all the same.
class PopupNode : public ActionNode {
    REFLECTED(ActionNode)

    void Start() override;
    void ForceFinish() override;

protected:
    // Ready to be opened; null when there is nothing to show.
    virtual ui::UIPopupWindow* Popup() = 0;
    virtual ui::UIPopupWindow::Queue IsQueued() const { return ui::UIPopupWindow::Queue::No; }

private:
    bool OpenPopup();
};

}  // namespace story
