#pragma once

#include <functional>
#include <memory>
#include <utility>

#include "sdk/overlay/OverlayNavigation.h"

namespace sdk {

// A screen of an overlay, whose controller leads from one to the next. Whatever it listens to and
// waits for while it is open, it hears nothing of once it has left.
template <class Controller>
class ScreenState : public IOverlayState<Controller>,
                    public engine::Referable,
                    public std::enable_shared_from_this<ScreenState<Controller>> {
public:
    void OnEnterState(Controller& controller) override {
        _overlayController = &controller;
        _exitPromise = {};
        _open = std::make_unique<engine::Referable>();
    }
    void OnExitState() override {
        Leave();
        _exitPromise.Resolve();
    }
    IPromise GetExitPromise() override { return _exitPromise; }

protected:
    // A call of its method, for as long as it is open. The screen stays alive until that is over,
    // though it may have gone on to the next one.
    template <class Self, class... Args>
    std::function<void(Args...)> WhileOpen(void (Self::*method)(Args...)) {
        return WhileOpen(std::function<void(Args...)>(
            [this, method](Args... args) { (static_cast<Self&>(*this).*method)(args...); }));
    }
    template <class... Args>
    std::function<void(Args...)> WhileOpen(std::function<void(Args...)> call) {
        return [open = engine::Ref(_open.get()), state = this->weak_from_this(),
                call = std::move(call)](Args... args) {
            if (const auto self = open ? state.lock() : nullptr) {
                call(args...);
            }
        };
    }
    // ... and one that comes in any case: another screen may ask the player something in between.
    template <class Self>
    std::function<void()> InAnyCase(void (Self::*method)()) {
        return [self = this->shared_from_this(), method] { (static_cast<Self&>(*self).*method)(); };
    }
    template <class Self, class... Args>
    void Listen(engine::Event<Args...>& event, void (Self::*method)(Args...)) {
        event.Add(_open.get(), WhileOpen(method));
    }

    // To the next screen.
    template <class State, class... Args>
    void GoTo(Args&&... args) {
        _overlayController->Transition(std::make_shared<State>(std::forward<Args>(args)...));
    }
    void ReturnToCurrentState() { _overlayController->Transition(this->shared_from_this()); }

    void Leave() { _open.reset(); }

    Controller* _overlayController = nullptr;
    Promise<> _exitPromise;

private:
    std::unique_ptr<engine::Referable> _open;  // listens in its place
};

}  // namespace sdk
