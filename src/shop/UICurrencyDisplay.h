#pragma once

#include "core/util/ValueChangedArgs.h"
#include "engine/motion/Tween.h"
#include "shop/UICurrencyItem.h"

namespace shop {

// A counter that counts up or down to what the player has.
class UICurrencyDisplay : public engine::Component {
    REFLECTED(engine::Component)

    core::SoftCurrencyType type = core::SoftCurrencyType::Coins;
    float coinsTextAnimationDurationMin = 0.5f;  // seconds
    float coinsTextAnimationDurationMax = 2;     // for very much
    engine::Ref<UICurrencyItem> currencyItem;
    engine::Ease ease = engine::Ease::OutExpo;

    int Value() const { return m_Value; }
    void SetValue(int value);
    void ShowAnother(core::SoftCurrencyType currency);

    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;

private:
    void FollowGame();
    void OnCurrencyChanged(core::SoftCurrencyType changed, core::ValueChangedArgs<int> change);

    int m_Value = 0;
    engine::Tween counting;
};

}  // namespace shop
