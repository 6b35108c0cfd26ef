#pragma once

#include <optional>

#include "sdk/kit/HeaderWindow.h"
#include "sdk/kit/ViewNames.h"
#include "sdk/screens/OverlayState.h"

namespace sdk {

// A screen with the header over it, by which one goes back and out. It does one thing at a time:
// while that goes on, nobody leaves.
class BaseWindowState : public OverlayState {
public:
    void OnEnterState(OverlayController& controller) override;
    void OnExitState() override;

protected:
    virtual AnalyticsWindowType GetAnalyticsWindowType() const = 0;
    virtual bool IsBackButtonVisible() const { return false; }
    virtual void OnBackButtonClick() {}

    bool IsAsyncOperationInProgress() const { return _currentAsyncOperation.has_value(); }
    void StartAsyncOperation(std::function<void()> whenOver);
    void StopCurrentAsyncOperation();

    void UpdateEmail();
    void HideEmail();
    void Quit();

private:
    void OnHeader(HeaderWindow* const& header);
    void OnEscapeButtonClick();
    void OnQuitButtonClick();

    engine::Ref<HeaderWindow> _header;
    std::optional<Promise<>> _currentAsyncOperation;
};

// ... and with a window of its own, W, that is made once and filled anew each time.
template <class W>
class WindowState : public BaseWindowState {
public:
    void OnEnterState(OverlayController& controller) override {
        BaseWindowState::OnEnterState(controller);
        controller.CurrentOverlay()
            .template LoadWindow<W>(ViewName())
            .Done(WhileOpen(&WindowState::OnWindow));
    }
    void OnExitState() override {
        if (_window) {
            _window->Close();
        }
        BaseWindowState::OnExitState();
    }

protected:
    virtual const char* ViewName() const = 0;
    virtual void OnWindowOpen() = 0;

    engine::Ref<W> _window;

private:
    void OnWindow(W* const& window) {
        _window = window;
        _window->Open();
        OnWindowOpen();
    }
};

}  // namespace sdk
