/*
 * Changes and reads the player's currencies in the saved ProgressData. Nearly all changes end in
 * the AddCurrency with four arguments, which decides about saving and about the event with the old
 * and new amount. The checked methods refuse negative amounts, then change the amount without
 * asking for a save; the reward and spending methods for coins save at once. Movements are
 * reported after the change, so the balance in the report is the new one.
 */
#include "game/Purse.h"

#include <stdexcept>

#include "game/GameSteps.h"
#include "game/products/DTOProduct.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"

namespace game {

FIELDS(Purse)

using analytics::AnalyticsConstants;
using core::SoftCurrencyType;

// At this step of the start, whoever shows amounts is told to read them again, as no single change
// describes a loaded save.
static const StartStep showCurrencies(GameStart::ShowCurrencies,
                                      [](Start) { Purse::Instance()->UpdateCurrencyChanged(); });

int Purse::GetCurrency(SoftCurrencyType type) const {
    return Saved<ProgressData>().GetCurrency(type);
}

bool Purse::HasCurrency(SoftCurrencyType type) const {
    return Saved<ProgressData>().HasCurrency(type);
}

bool Purse::HasCurrencyAmount(int count, core::SoftCurrencyType type) const {
    return GetCurrency(type) >= count;
}

void Purse::AddCurrency(int amount, core::SoftCurrencyType type, IgnoreSave ignoreSave,
                        InvokeUpdate invokeUpdate) {
    // Read before the change, because the event needs both amounts: 50 coins less 20 are announced
    // as 50 and 30.
    int old = GetCurrency(type);
    Saved<ProgressData>().AddCurrency(amount, type);
    if (ignoreSave == IgnoreSave::No) {
        StorageController::Instance()->SaveAll(FromMatch3::No);
    } else if (type == core::SoftCurrencyType::Coins) {
        Saved<ProgressData>().Update();
    }
    if (invokeUpdate == InvokeUpdate::Yes) {
        InvokeCurrencyChanged(type, {old, GetCurrency(type)});
    }
}

void Purse::InvokeCurrencyChanged(core::SoftCurrencyType type,
                                  const core::ValueChangedArgs<int>& change) {
    OnCurrencyChanged(type, change);
}

// --- checked

static void RefuseNegative(int amount, const char* message) {
    if (amount < 0) {
        throw std::invalid_argument(message);
    }
}

static constexpr const char* NegativeAdded = "stars to add must be greater or equal than zero";
static constexpr const char* NegativeTaken =
    "stars to substract must be greater or equal than zero";

// The check comes before anything is touched, so a refused amount leaves the purse as it was.
void Purse::AddCurrency(int amount, core::SoftCurrencyType type) {
    RefuseNegative(amount, NegativeAdded);
    AddCurrency(amount, type, IgnoreSave::Yes, InvokeUpdate::Yes);
}

void Purse::AddCurrencyWithoutUpdate(int amount, core::SoftCurrencyType type) {
    RefuseNegative(amount, NegativeAdded);
    AddCurrency(amount, type, IgnoreSave::Yes, InvokeUpdate::No);
}

bool Purse::TrySubstractCurrency(int amount, core::SoftCurrencyType type) {
    RefuseNegative(amount, NegativeTaken);
    bool enough = HasCurrencyAmount(amount, type);
    if (enough) {
        SubstractCurrency(amount, type);
    }
    return enough;
}

bool Purse::TrySubstractCurrencyWithoutUpdate(int amount, core::SoftCurrencyType type) {
    RefuseNegative(amount, NegativeTaken);
    bool enough = HasCurrencyAmount(amount, type);
    if (enough) {
        // Goes straight to AddCurrency, since SubstractCurrency would raise the event. Whoever
        // calls this has to bring the counters up to date later.
        AddCurrency(-amount, type, IgnoreSave::Yes, InvokeUpdate::No);
    }
    return enough;
}

// Checks neither the sign nor the amount held; TrySubstractCurrency does both first.
void Purse::SubstractCurrency(int count, core::SoftCurrencyType type) {
    AddCurrency(-count, type, IgnoreSave::Yes, InvokeUpdate::Yes);
}

void Purse::SetCurrency(int value, core::SoftCurrencyType type) {
    // A negative target counts as 0. From 50 to 30 the difference is -20, so 20 are taken away; an
    // equal target adds 0 and still raises the event.
    int missing = std::max(value, 0) - GetCurrency(type);
    if (missing < 0) {
        TrySubstractCurrency(-missing, type);
    } else {
        AddCurrency(missing, type);
    }
}

void Purse::SetZeroCurrency(core::SoftCurrencyType type) {
    SetCurrency(0, type);
}

void Purse::ResetCurrency(core::SoftCurrencyType type) {
    // Going through 0 first lets listeners hear of the loss before the entry itself is reset.
    if (HasCurrency(type)) {
        SetCurrency(0, type);
    }
    Saved<ProgressData>().ResetCurrency(type);
}

// --- coins, stars, rewards

void Purse::AddCoins(int amount, IgnoreSave ignoreSave, InvokeUpdate invokeUpdate) {
    // Spent coins are booked separately as a positive amount: -20 is handed on as 20. The change
    // to the balance follows below in either case.
    if (amount < 0) {
        Saved<ProgressData>().SpendDevToDevCoins(-amount);
    }
    AddCurrency(amount, core::SoftCurrencyType::Coins, ignoreSave, invokeUpdate);
}

void Purse::AddStars(int amount, IgnoreSave ignoreSave) {
    AddCurrency(amount, core::SoftCurrencyType::Stars, ignoreSave, InvokeUpdate::Yes);
}

void Purse::AddRewardCoins(int amount) {
    AddCoins(amount, IgnoreSave::No, InvokeUpdate::Yes);
}

bool Purse::TrySpendCoins(int amount) {
    // A negative price is turned down with false instead of an exception; without the test it
    // would add coins. A price of 0 succeeds.
    bool enough = amount >= 0 && GetCoins() >= amount;
    if (enough) {
        AddCoins(-amount, IgnoreSave::No, InvokeUpdate::Yes);
    }
    return enough;
}

void Purse::AddRewardCurrency(int amount, core::SoftCurrencyType type) {
    AddCurrency(amount, type, IgnoreSave::No, InvokeUpdate::Yes);
    DTOProduct::Of(AnalyticsConstants::GetProductByCurrency(type), amount, GetCurrency(type))
        .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
        .For("unlock_area", "location")
        .Report(Moved::Given);
}

bool Purse::TryAddRewardFBCoins(int amount) {
    if (Saved<ProgressData>().GiveFBGift) {
        return false;
    }
    // Set before the coins are added, because AddRewardCoins saves: the flag and the gift then
    // belong to the same save, and a second call gives nothing.
    Saved<ProgressData>().GiveFBGift = true;
    AddRewardCoins(amount);
    DTOProduct gift = DTOProduct::Of(
        AnalyticsConstants::GetProductByCurrency(SoftCurrencyType::Coins), amount, GetCoins());
    gift.isReward = true;
    gift.At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_SOCIAL_PROFILE,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_FACEBOOK)
        .For("first_login", "facebook")
        .Report(Moved::Given);
    return true;
}

}  // namespace game
