#pragma once

#include "core/util/GameEventArgs.h"

namespace core {

template <class T>
struct ValueChangedArgs : GameEventArgs {
    T Old{};
    T New{};
};

}  // namespace core
