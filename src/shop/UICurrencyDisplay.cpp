#include "shop/UICurrencyDisplay.h"

#include "game/GameController.h"
#include "game/Purse.h"

namespace shop {

using game::GameController;

FIELDS(UICurrencyDisplay, type, coinsTextAnimationDurationMin, coinsTextAnimationDurationMax,
       currencyItem, ease)

void UICurrencyDisplay::SetValue(int value) {
    m_Value = value;
    currencyItem->SetText(std::to_string(value));
}

void UICurrencyDisplay::WhenCreated() {
    currencyItem->SetType(type);
}

void UICurrencyDisplay::ShowAnother(core::SoftCurrencyType currency) {
    counting.Kill();
    type = currency;
    currencyItem->SetType(type);
    SetValue(game::Purse::Instance()->GetCurrency(type));
}

void UICurrencyDisplay::WhenEnabled() {
    GameController::OnGameReady.Add(this, &UICurrencyDisplay::FollowGame);
}

void UICurrencyDisplay::FollowGame() {
    game::Purse& purse = *game::Purse::Instance();
    SetValue(purse.GetCurrency(type));
    purse.OnCurrencyChanged.Add(this, &UICurrencyDisplay::OnCurrencyChanged);
}

void UICurrencyDisplay::WhenDisabled() {
    counting.Kill();
    GameController::OnGameReady.Remove(this, &UICurrencyDisplay::FollowGame);
    if (game::Purse* purse = game::Purse::Instance()) {
        purse->OnCurrencyChanged.Remove(this, &UICurrencyDisplay::OnCurrencyChanged);
    }
}

void UICurrencyDisplay::OnCurrencyChanged(core::SoftCurrencyType changed,
                                          core::ValueChangedArgs<int> change) {
    constexpr int VeryMuch = 50000;
    if (changed != type) {
        return;
    }
    bool isVeryMuch = change.New - change.Old >= VeryMuch;
    float seconds = isVeryMuch ? coinsTextAnimationDurationMax : coinsTextAnimationDurationMin;
    counting.Kill();
    counting = engine::Tween::Value(this, m_Value, change.New, seconds,
                                    [this](int shown) { SetValue(shown); });
    counting.SetEase(ease);
}

}  // namespace shop
