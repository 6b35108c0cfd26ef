#pragma once

#include <memory>

#include "sdk/overlay/OverlayController.h"

namespace sdk {

// A screen of the account. Whatever it listens to and waits for while it is open, it hears nothing
// of once it has left.
class OverlayState : public IOverlayState<OverlayController>,
                     public engine::Referable,
                     public std::enable_shared_from_this<OverlayState> {
public:
    void OnEnterState(OverlayController& controller) override;
    void OnExitState() override;
    IPromise GetExitPromise() override { return _exitPromise; }

protected:
    OverlayController& Controller() const { return *_overlayController; }
    KorvaneIdService& Service() const { return _overlayController->idService; }
    IKorvaneIdAnalytics& Analytics() const { return Service().Analytics(); }
    bool IsRegistered() const;

    // A call of its method, for as long as it is open. The screen stays alive until that is over,
    // though it may have gone on to the next one.
    template <class Self, class... Args>
    std::function<void(Args...)> WhileOpen(void (Self::*method)(Args...)) {
        return [open = engine::Ref(_open.get()), state = weak_from_this(), method](Args... args) {
            if (const auto self = open ? state.lock() : nullptr) {
                (static_cast<Self&>(*self).*method)(args...);
            }
        };
    }
    // ... and one that comes in any case: another screen may ask the player something in between.
    template <class Self>
    std::function<void()> InAnyCase(void (Self::*method)()) {
        return [self = shared_from_this(), method] { (static_cast<Self&>(*self).*method)(); };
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
    void ReturnToCurrentState() { _overlayController->Transition(shared_from_this()); }
    void TransitionToNotRegisteredState();
    void TransitionToLoginState();
    void ProcessExpiredTokenCase();

    void Leave() { _open.reset(); }

    Promise<> _exitPromise;

private:
    OverlayController* _overlayController = nullptr;
    std::unique_ptr<engine::Referable> _open;  // listens in its place
};

}  // namespace sdk
