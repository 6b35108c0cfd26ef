#pragma once

#include "core/types/SoftCurrencyType.h"
#include "core/util/MonoSingleton.h"
#include "core/util/ValueChangedArgs.h"

namespace game {

enum class IgnoreSave { No, Yes };    // Yes: it is written with the next save
enum class InvokeUpdate { No, Yes };  // No: the counters on the screen don't follow yet

// The player's coins, stars and other currencies.
class Purse : public core::MonoSingleton<Purse> {
    REFLECTED(core::MonoSingleton<Purse>)

    engine::Event<core::SoftCurrencyType, core::ValueChangedArgs<int>> OnCurrencyChanged;
    engine::Event<> OnUpdateCurrencyChanged;  // any of them may have changed

    int GetCurrency(core::SoftCurrencyType type) const;
    int GetCoins() const { return GetCurrency(core::SoftCurrencyType::Coins); }
    int GetStars() const { return GetCurrency(core::SoftCurrencyType::Stars); }
    bool HasCurrency(core::SoftCurrencyType type) const;
    bool HasCurrencyAmount(int count, core::SoftCurrencyType type) const;
    static bool IsSpecialCurrency(int currency) {
        return currency > 999;
    }  // it belongs to an event

    // The amount may be negative; nothing is checked.
    void AddCurrency(int amount, core::SoftCurrencyType type, IgnoreSave ignoreSave,
                     InvokeUpdate invokeUpdate);
    void SubstractCurrency(int count, core::SoftCurrencyType type);

    // These throw std::invalid_argument for a negative amount. Trying fails when there isn't so
    // much.
    void AddCurrency(int amount, core::SoftCurrencyType type);
    void AddCurrencyWithoutUpdate(int amount, core::SoftCurrencyType type);
    bool TrySubstractCurrency(int amount, core::SoftCurrencyType type);
    bool TrySubstractCurrencyWithoutUpdate(int amount, core::SoftCurrencyType type);

    void SetCurrency(int value, core::SoftCurrencyType type);
    void SetZeroCurrency(core::SoftCurrencyType type);
    void ResetCurrency(core::SoftCurrencyType type);

    void AddCoins(int amount, IgnoreSave ignoreSave, InvokeUpdate invokeUpdate);
    void AddStars(int amount, IgnoreSave ignoreSave);

    // These save.
    void AddRewardCoins(int amount);
    void AddRewardCurrency(int amount, core::SoftCurrencyType type);
    bool TryAddRewardFBCoins(int amount);  // once in a player's life
    bool TrySpendCoins(int amount);

    void InvokeCurrencyChanged(core::SoftCurrencyType type,
                               const core::ValueChangedArgs<int>& change);
    void UpdateCurrencyChanged() { OnUpdateCurrencyChanged(); }
};

}  // namespace game
