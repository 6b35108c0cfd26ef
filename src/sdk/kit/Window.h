#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "sdk/kit/WindowAnimatorController.h"
#include "sdk/overlay/IWindow.h"

namespace sdk {

// Where in the canvas it lies: below the header, as the header, or over both.
enum class WindowType { Default, Header, Service };

// A window of the SDK: the component on the root of its scene file. It is made once, and from then
// on opened and closed.
class Window : public engine::Component, public virtual IWindow {
    REFLECTED(engine::Component)
    WindowType _windowType = WindowType::Default;
    engine::Event<> _onOpen;

    Window() { _disablePromise.Resolve(); }

    void Open() override;
    void Close() final;
    void ForceClose() final;
    IPromise GetOpenAnimationPromise() final { return _openAnimationPromise; }
    IPromise GetDisablePromise() final { return _disablePromise; }
    bool IsOpen() const { return _isOpen; }

    void WhenDisabled() override;

private:
    void SwitchOff();

    engine::Ref<WindowAnimatorController> _animatorController;  // without one nothing moves
    bool _isOpen = false;
    Promise<> _openAnimationPromise;
    Promise<> _disablePromise;
};

}  // namespace sdk
