#pragma once

#include <functional>

#include "engine/base/Event.h"

namespace core {

// Raises what may be unset. An exception of a plain function reaches the caller.
struct EventHelper {
    template <class... Args, class... Given>
    static void SafeCall(const std::function<void(Args...)>& call, Given&&... given) {
        if (call) {
            call(std::forward<Given>(given)...);
        }
    }

    template <class... Args, class... Given>
    static void SafeCall(engine::Event<Args...>& event, Given&&... given) {
        event(std::forward<Given>(given)...);
    }
};

}  // namespace core
