#pragma once

#include <functional>

#include "engine/scene/Component.h"

namespace core {

// Where a scene tells the code that made it: data calls Invoke, code listens.
class CallbackEvent : public engine::Component {
    REFLECTED(engine::Component)

    void AddListener(std::function<void()> action) { _action.AddLasting(std::move(action)); }
    void Invoke() { _action(); }

private:
    engine::Event<> _action;
};

}  // namespace core
