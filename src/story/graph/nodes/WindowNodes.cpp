#include "story/graph/PopupNode.h"
#include "ui/windows/UIMainController.h"

namespace story {

// Opens a window, also when the scene is skipped before.
class OpenWindowNode : public InstantNode {
    REFLECTED(InstantNode)

    std::string NameId;
    bool InQueue = false;

    void Apply() override {
        ui::UIBaseWindow* window = ui::UIMainController::FindWindow(NameId);
        if (!window) {
            return;
        }
        if (InQueue) {
            window->OpenWindowInQueue();
        } else {
            window->OpenWindow();
        }
    }
};

FIELDS(OpenWindowNode, NameId, InQueue)

// ... the one in which the player shares something.
class OpenFBSharingWindowNode : public OpenWindowNode {
    REFLECTED(OpenWindowNode)
};

FIELDS(OpenFBSharingWindowNode)

class OpenPopupNode : public PopupNode {
    REFLECTED(PopupNode)

    std::string NameId;
    bool InQueue = false;

protected:
    ui::UIPopupWindow* Popup() override {
        return ui::UIMainController::FindWindow<ui::UIPopupWindow>(NameId);
    }
    ui::UIPopupWindow::Queue IsQueued() const override {
        return InQueue ? ui::UIPopupWindow::Queue::Yes : ui::UIPopupWindow::Queue::No;
    }
};

FIELDS(OpenPopupNode, NameId, InQueue)

class CloseWindowNode : public InstantNode {
    REFLECTED(InstantNode)

    std::string NameId;
    bool CloseLastOpenedWindow = false;  // whichever it is

    void Apply() override {
        if (!ui::UIMainController::HasInstance()) {
            return;
        }
        ui::UIBaseWindow* window = CloseLastOpenedWindow
                                       ? ui::UIMainController::Instance()->GetLastWindow()
                                       : ui::UIMainController::FindMadeWindow(NameId);
        if (window) {
            window->CloseWindow();
        }
    }
};

FIELDS(CloseWindowNode, NameId, CloseLastOpenedWindow)

class WaitForWindowStateNode : public WaitNode {
    REFLECTED(WaitNode)

    std::string m_WindowId;
    ui::WindowState m_State = ui::WindowState::Open;

    bool IsOver() override {
        ui::UIBaseWindow* window = ui::UIMainController::FindMadeWindow(m_WindowId);
        return !window || window->CurrentState == m_State;
    }
};

FIELDS(WaitForWindowStateNode, m_WindowId, m_State)

}  // namespace story
