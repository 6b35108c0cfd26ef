#pragma once

#include "core/util/GameEventArgs.h"

namespace core {

template <class T>
struct ValueChangedArgs : GameEventArgs {
    ValueChangedArgs(T old = {}, T now = {}) : Old(old), New(now) {}

    T Old;
    T New;
};

}  // namespace core
