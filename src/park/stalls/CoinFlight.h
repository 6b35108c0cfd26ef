#pragma once

#include "core/types/SoftCurrencyType.h"
#include "engine/canvas/Image.h"
#include "ui/anim/TweenHelper.h"

namespace park {

// What a stall has earned flies to its counter, one coin after the other.
struct CoinFlight {
    static void Send(const engine::Image& coin, core::SoftCurrencyType type,
                     const ui::TweenHelper& flights);
};

}  // namespace park
