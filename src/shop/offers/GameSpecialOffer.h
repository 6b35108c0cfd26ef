#pragma once

#include "shop/offers/SpecialOfferMiniPack.h"

namespace shop {

// An offer for coins; without a price it is a present.
class GameSpecialOffer : public SpecialOffer {
public:
    bool IsAvailableOnLocation(SpecialOfferLocation where) override {
        return SpecialOffer::IsAvailableOnLocation(where) && !IsSoldOut();
    }
    void Use() override;
    bool IsSoldOut() const override;
    bool IsGift() const override { return Price < 1; }
    void End();  // it was bought, or refused; a present waits until it is taken
    std::string GetLocalizedOldPriceText() const override { return std::to_string(PreviousPrice); }
    std::string GetLocalizedNewPriceText() const override { return std::to_string(Price); }
    float GetLocalizedNewPriceValue() const override { return static_cast<float>(Price); }
    std::string GetPurchaseName() const override { return IsGift() ? "free_pack" : "default_pack"; }

protected:
    void InitByJSON(const engine::Json& json) override;

private:
    int PreviousPrice = 0;
    int Price = 0;
};

// One of several packs in an offer.
class GameSpecialOfferMiniPack : public SpecialOfferMiniPack {
public:
    void Use() override;
    bool IsSoldOut() const override;
    bool IsGift() const override { return Price < 1; }
    std::string GetLocalizedNewPriceText() const override { return std::to_string(Price); }
    std::string GetPurchaseName() const override { return IsGift() ? "free_pack" : "default_pack"; }

protected:
    void InitByJSON(const engine::Json& json) override;

private:
    int Price = 0;
};

}  // namespace shop
