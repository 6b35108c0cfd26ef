/*
 * Looks a window up by name and opens it at once or through the queue; both ways share one lookup.
 */
#include "engine/base/Log.h"
#include "ui/windows/UIMainController.h"

namespace ui {

// Opens windows for buttons of a scene and complains about unknown names.
class OpenPopupAction : public engine::Component {
    REFLECTED(engine::Component)

    void OpenPopup(std::string name) { Open(name, &UIBaseWindow::OpenWindow); }
    void OpenPopupInQuenue(std::string name) { Open(name, &UIBaseWindow::OpenWindowInQueue); }

private:
    // The caller hands in the opening method as a member pointer, so a name without a window is
    // logged the same way for both.
    void Open(const std::string& name, void (UIBaseWindow::*how)()) {
        if (UIBaseWindow* window = UIMainController::FindWindow(name)) {
            (window->*how)();
        } else {
            engine::Log::Error("Not found window {0}", name);
        }
    }
};

FIELDS(OpenPopupAction)
METHODS(OpenPopupAction, OpenPopup, OpenPopupInQuenue)

}  // namespace ui
