#include "engine/base/Log.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

using engine::Log;

// Lies over everything while the game waits for something that the player can't hurry.
class UIWaitBackground : public UIBaseWindow {
    REFLECTED(UIBaseWindow)

    void OpenWindow() override {
        Log::Info("UIWaitBackground: OpenWindow started");
        UIBaseWindow::OpenWindow();
        Log::Info("UIWaitBackground: OpenWindow finished");
    }

    void CloseWindow() override {
        Log::Info("UIWaitBackground: CloseWindow started");
        UIBaseWindow::CloseWindow();
        Log::Info("UIWaitBackground: CloseWindow finished");
    }
};

FIELDS(UIWaitBackground)

}  // namespace ui
