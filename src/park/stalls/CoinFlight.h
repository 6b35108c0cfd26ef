#pragma once

#include "engine/canvas/Image.h"
#include "settings/Price.h"
#include "ui/anim/TweenHelper.h"

namespace park {

// Coins, stars and the like fly one after the other: what was earned to its counter, what is paid
// from there.
struct CoinFlight {
    static void Send(const engine::Image& coin, core::SoftCurrencyType type,
                     const ui::TweenHelper& flights);
    // After how many seconds all of the price has come.
    static float Fetch(const engine::Image& coin, const settings::Price& price,
                       const ui::TweenHelper& flights);
};

}  // namespace park
