#include "sdk/kit/CanvasWindow.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/input/Input.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Time.h"
#include "sdk/kit/InputManager.h"
#include "ui/windows/UIMainController.h"

namespace sdk {

using engine::SceneObject;

FIELDS(CanvasWindow, FIELD_AS(_headerContainer, "header"), FIELD_AS(_bodyContainer, "body"),
       FIELD_AS(_serviceWindowsContainer, "service"), FIELD_AS(_blackScreen, "blackScreen"),
       FIELD_AS(_quitButton, "quit"), FIELD_AS(_overlayButton, "overlay"))

Window& CanvasWindow::AddChildWindow(const engine::Template& file) {
    const auto type = file.Root().Need<Window>()._windowType;
    SceneObject& made = file.Make(type == WindowType::Service  ? _serviceWindowsContainer
                                  : type == WindowType::Header ? _headerContainer
                                                               : _bodyContainer);
    made.SetActive(false);
    Window& window = made.Need<Window>();
    if (type != WindowType::Header) {  // its ways back and out mean the same on every sheet
        window._onOpen.Add(this, [this] {
            _taps.GoOn();
            _openedAt = engine::Time::RealNow();
        });
    }
    return window;
}

void CanvasWindow::UpdateOverlayButtonVisibility(bool visible) {
    _overlayButton->Object().SetActive(visible);
}

void CanvasWindow::UpdateBlackScreenVisibility(bool visible) {
    if (_blackScreen) {
        _blackScreen->SetActive(visible);
    }
}

void CanvasWindow::RebuildByHeader(float height) {
    _headerContainer->Rect()->SetSize(engine::Axis::Vertical, height);
    _bodyContainer->Rect()->Stretch(0, 0, 0, height);
}

// The windows of the game go as this one comes: behind its paper there is only the park.
static void ShowWindowsOfGame(float alpha) {
    if (ui::UIMainController::HasInstance()) {
        engine::SceneObject* all = ui::UIMainController::Instance()->windowsRoot->Parent();
        all->GetOrAdd<engine::CanvasGroup>().alpha = alpha;
    }
}

void CanvasWindow::EachLateStep() {
    ShowWindowsOfGame(1 - Object().Need<engine::CanvasGroup>().alpha);
    ProtectSheets();
}

// Taps that go on may all be meant for the sheet before, but not for ever: a second is enough to
// see that there is another one.
void CanvasWindow::ProtectSheets() {
    constexpr double ToSee = 1;
    if (!_taps.IsOver()) {
        _taps.Watch();
    }
    const bool isSeen = _taps.IsOver() || engine::Time::RealNow() > _openedAt + ToSee;
    for (SceneObject* sheets : {_bodyContainer.Get(), _serviceWindowsContainer.Get()}) {
        sheets->GetOrAdd<engine::CanvasGroup>().touchable = isSeen;
    }
}

void CanvasWindow::WhenEnabled() {
    engine::Input::WantBackKey(*this);
    InputManager::Instance().SetEnabled(true);
}

void CanvasWindow::WhenDisabled() {
    engine::Input::LeaveBackKey(*this);
    ShowWindowsOfGame(1);
    if (InputManager::HasInstance()) {
        InputManager::Instance().SetEnabled(false);
    }
    Window::WhenDisabled();
}

bool CanvasWindow::WhenBackKeyPressed() {
    _escaped();
    return true;
}

}  // namespace sdk
