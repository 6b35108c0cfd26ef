#include "ui/windows/UIMainController.h"

namespace ui {

// Draws the windows in another mode from when it is told until its window closes.
class CanvasRenderModeSwitcher : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<UIBaseWindow> window;
    std::string _renderMode;
    bool _turnOnOnEnable = false;

    void RenderModeSwitchOn();
    void RenderModeSwitchOff();

    void WhenEnabled() override;
    void WhenDestroyed() override;

private:
    static CanvasRendererModeController& Modes() {
        return *UIMainController::Instance()->canvasRendererModeController;
    }

    bool isOn = false;
};

FIELDS(CanvasRenderModeSwitcher, window, _renderMode, _turnOnOnEnable)
METHODS(CanvasRenderModeSwitcher, RenderModeSwitchOn, RenderModeSwitchOff)

void CanvasRenderModeSwitcher::RenderModeSwitchOn() {
    isOn = true;
    Modes().ApplyMode(_renderMode, engine::Camera::Main());
    if (window) {
        window->OnWindowClosed.Remove(this, &CanvasRenderModeSwitcher::RenderModeSwitchOff);
        window->OnWindowClosed.Add(this, &CanvasRenderModeSwitcher::RenderModeSwitchOff);
    }
}

void CanvasRenderModeSwitcher::RenderModeSwitchOff() {
    isOn = false;
    Modes().RevertMode();
    if (window) {
        window->OnWindowClosed.Remove(this, &CanvasRenderModeSwitcher::RenderModeSwitchOff);
    }
}

void CanvasRenderModeSwitcher::WhenEnabled() {
    if (_turnOnOnEnable) {
        RenderModeSwitchOn();
    }
}

// A window that is removed while it is open never says that it closed.
void CanvasRenderModeSwitcher::WhenDestroyed() {
    if (isOn && UIMainController::HasInstance()) {
        RenderModeSwitchOff();
    }
}

}  // namespace ui
