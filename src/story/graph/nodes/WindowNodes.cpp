#include "story/graph/ActionNode.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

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

// The scene waits until the popup is closed.
class OpenPopupNode : public OpenWindowNode {
    REFLECTED(OpenWindowNode)

    void Start() override {
        ActionNode::Start();
        if (!OpenPopup() || DoNotWaitForFinish) {
            Finish();
        }
    }
    void ForceFinish() override {
        bool wasOpened = IsRunningAtAll() || IsCompleted();
        ActionNode::ForceFinish();
        if (!wasOpened) {
            OpenPopup();
        }
    }

private:
    bool OpenPopup() {
        auto* popup = ui::UIMainController::FindWindow<ui::UIPopupWindow>(NameId);
        if (popup) {
            popup->OpenPopup(
                [self = engine::Ref(this)](const auto&) {
                    if (self && self->IsRunning()) {
                        self->Finish();
                    }
                },
                InQueue ? ui::UIPopupWindow::Queue::Yes : ui::UIPopupWindow::Queue::No);
        }
        return popup != nullptr;
    }
};

FIELDS(OpenPopupNode)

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
