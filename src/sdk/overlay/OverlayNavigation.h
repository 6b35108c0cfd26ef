#pragma once

#include <memory>
#include <utility>

#include "engine/base/Ref.h"
#include "sdk/overlay/IKorvaneIdOverlay.h"

namespace sdk {

// One screen of an overlay; T is what it works with.
template <class T>
class IOverlayState {
public:
    virtual ~IOverlayState() = default;
    virtual void OnEnterState(T& overlay) = 0;
    virtual void OnExitState() = 0;
    virtual IPromise GetExitPromise() = 0;  // it has left the screen
};

// From screen to screen: the next one comes when the last has gone. A state may follow itself.
template <class T>
class OverlayNavigation : public engine::Referable {
public:
    using State = std::shared_ptr<IOverlayState<T>>;

    explicit OverlayNavigation(T& overlay) : _overlay(overlay) {}

    // Opens the canvas of its windows, and then the first screen.
    void Open(IOverlay& windows, State state) {
        windows.LoadCanvas().Done([self = engine::Ref(this), state](ICanvasWindow* const& canvas) {
            if (self) {
                canvas->Open();
                self->Start(state);
            }
        });
    }
    // It may be in the middle of a call, so it is put away and not yet destroyed.
    static void Close(std::shared_ptr<OverlayNavigation> left, IOverlay& windows) {
        left->Stop();
        if (ICanvasWindow* canvas = windows.Canvas()) {
            canvas->GetDisablePromise().Done([left] {});
            canvas->Close();
        }
    }

    void Start(State state) {
        _state = std::move(state);
        Enter();
    }

    void Transition(State next) {
        const State left = std::exchange(_state, std::move(next));
        left->OnExitState();
        left->GetExitPromise().Done([self = engine::Ref(this), left] {
            if (self) {
                self->Enter();
            }
        });
    }

    void Stop() {
        if (const State left = std::exchange(_state, nullptr)) {
            left->OnExitState();
        }
    }

    const State& Current() const { return _state; }

private:
    // Held here: it may go on to the next one while it enters.
    void Enter() {
        if (const State state = _state) {
            state->OnEnterState(_overlay);
        }
    }

    T& _overlay;
    State _state;
};

}  // namespace sdk
