#pragma once

#include <memory>

#include "engine/base/Json.h"
#include "shop/offers/SpecialOffer.h"

namespace shop {

// One pack among several in an offer. Where and how long it can be had says the offer.
class SpecialOfferMiniPack : public ISpecialOffer, public IOfferMiniPack {
public:
    // `index` is its place in the offer.
    static std::unique_ptr<SpecialOfferMiniPack> CreateSpecialOfferByJSON(const engine::Json& json,
                                                                          SpecialOffer& parent,
                                                                          int index);

    virtual bool IsInitialized() const { return true; }  // its price is known

    const std::string& Id() const override { return id; }
    ISpecialOffer& ParrentOffer() const override { return *parent; }
    int OfferVersion() const { return parent->OfferVersion; }
    game::ProductsPack& ProductsPack() override { return *pack; }
    int Percent() const override { return percent; }

    bool IsAvailableOnLocation(SpecialOfferLocation where) override {
        return parent->IsAvailableOnLocation(where);
    }
    int Priority() const override { return parent->Priority(); }
    SpecialOfferLocation LocationFlags() const override { return parent->LocationFlags(); }
    bool OneTimePurchase() const override { return parent->OneTimePurchase(); }
    bool IsTimedOffer() const override { return false; }
    bool Expired() const override { return false; }
    int GetSecondsLeft() const override { return 1; }
    int Limit() const override { return 0; }
    std::string GetLocalizedOldPriceText() const override { return "old"; }
    float GetLocalizedNewPriceValue() const override { return 0; }

protected:
    virtual void InitByJSON(const engine::Json& json);

    SpecialOffer* parent = nullptr;  // which owns it

private:
    std::string id;
    std::unique_ptr<game::ProductsPack> pack;
    int percent = 0;
};

}  // namespace shop
