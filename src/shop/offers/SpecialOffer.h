#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "engine/base/Json.h"
#include "engine/base/Ref.h"
#include "settings/CurrencyType.h"
#include "shop/offers/ISpecialOffer.h"

namespace shop {

using settings::CurrencyType;

// An offer as the game server describes it: what it gives, to whom, where and for how long. How it
// looks tells its template, SpecialOfferSO.
class SpecialOffer : public ISpecialOffer, public engine::Referable {
public:
    // Throws for a record that can't be read.
    static std::unique_ptr<SpecialOffer> CreateSpecialOfferByJSON(const engine::Json& json);

    CurrencyType Currency = CurrencyType::RealMoney;
    std::string AssetName;  // of its template
    int OfferVersion = 0;   // with a higher one it is new to everybody

    const std::string& Id() const override { return id; }
    game::ProductsPack& ProductsPack() override { return *pack; }
    SpecialOfferLocation LocationFlags() const override { return location; }
    int Priority() const override { return priority; }
    int Percent() const override { return percent; }
    int Limit() const override { return limit; }
    bool OneTimePurchase() const override { return oneTime; }
    std::string GetPercentText() const;

    bool IsAvailableOnLocation(SpecialOfferLocation where) override;

    // --- its time
    bool IsTimedOffer() const override { return EndTime > 0; }
    bool Expired() const override { return expired; }
    int GetSecondsLeft() const override;
    bool CheckExpiredNow();     // true at that moment alone
    void RecalculateExpired();  // its days begin when the player first sees it

protected:
    virtual void InitByJSON(const engine::Json& json);
    int percent = 0;

private:
    static int GetPriority(const engine::Json& json);

    bool CheckWastedMoney() const;
    bool CheckDays() const;
    bool CheckPurchasedOffer() const;
    bool CheckAssetConditions() const;

    std::string id;
    std::unique_ptr<game::ProductsPack> pack;
    SpecialOfferLocation location = SpecialOfferLocation::None;
    int priority = 0;
    int limit = 0;
    bool oneTime = false;

    // Who may have it
    int MinLevel = 0;
    int DaysWithoutPurchase = 0;
    int DaysWithoutPurchaseFromLaunch = 0;  // above 0: only who never paid
    int MinWastedMoney = 0;                 // whole dollars; 0: no limit
    int MaxWastedMoney = 0;
    std::string PurchasedOffer;  // what they must have bought before

    int Duration = 0;          // seconds; 0: it ends at a fixed time
    std::int64_t EndTime = 0;  // 0: it doesn't end
    bool expired = false;
};

}  // namespace shop
