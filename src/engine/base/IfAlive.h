#pragma once

#include <functional>

#include "engine/base/Ref.h"

namespace engine {

// A call for later, which does nothing when `who` is gone by then:
//
//     Invoke(IfAlive(this, &ExamplePanel::Show), 1);
template <class Who, class Base, class... Args>
std::function<void(Args...)> IfAlive(Who* who, void (Base::*method)(Args...)) {
    return [who = Ref<Who>(who), method](Args... args) {
        if (Who* alive = who) {
            (alive->*method)(args...);
        }
    };
}

}  // namespace engine
