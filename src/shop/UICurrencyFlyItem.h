#pragma once

#include "core/util/ValueChangedArgs.h"
#include "shop/UICurrencyItem.h"
#include "ui/anim/FlyAnimationWithTextData.h"

namespace shop {

// Lets each gain of a currency fly to its counter: "+50".
class UICurrencyFlyItem : public engine::Component {
    REFLECTED(engine::Component)

    core::SoftCurrencyType type = core::SoftCurrencyType::Coins;
    ui::FlyAnimationWithTextData flyAnimation;
    std::string textFormat = "+{0}";

    void WhenStarted() override;
    void WhenDestroyed() override;

private:
    void OnCurrencyChanged(core::SoftCurrencyType changed, core::ValueChangedArgs<int> change);
    void OnGainShown() { gain = 0; }

    int gain = 0;  // that hasn't flown yet: it waits until no window is open
};

}  // namespace shop
