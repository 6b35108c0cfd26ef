/*
 * Holds a flag and an event: while the flag is off, Add stores listeners in the event, and once it
 * is on, Add calls them directly and stores nothing. SetReady turns the flag on and raises what
 * has been stored.
 */
#pragma once

#include "engine/base/Event.h"

namespace core {

// Tells its listeners once that something is ready. Who comes later is called at once.
class ReadyEvent {
public:
    bool IsReady() const { return ready; }

    template <class Owner, class Base>
    void Add(Owner* owner, void (Base::*method)()) {
        if (ready) {
            (owner->*method)();
        } else {
            waiting.Add(owner, method);
        }
    }
    void Add(engine::Referable* owner, std::function<void()> call) {
        if (ready) {
            call();
        } else {
            waiting.Add(owner, std::move(call));
        }
    }

    template <class Owner, class Base>
    void Remove(Owner* owner, void (Base::*method)()) {
        // A listener that was called directly in Add was never stored, so there is nothing to take
        // out for it.
        waiting.Remove(owner, method);
    }
    void RemoveAll(engine::Referable* owner) { waiting.RemoveAll(owner); }

    void SetReady() {
        // Set before the raise, so that a listener added by one of those being called runs at once
        // instead of joining the waiting ones.
        ready = true;
        waiting.RaiseLast();
    }
    // Calls nobody; listeners added from now on wait for the next SetReady.
    void SetUnready() { ready = false; }

private:
    bool ready = false;
    engine::Event<> waiting;
};

}  // namespace core
