/*
 * Goods that are sold for money, each made of an offer class and a StoreSale. The offer side
 * passes price texts, Use and IsSoldOut on to the StoreSale, which works by the product key. In
 * return, Sold and WholeOffer lead the StoreSale back to the offer; they differ only for a pack,
 * whose whole is its parent.
 */
#pragma once

#include <string>
#include <vector>

#include "shop/offers/OfferSegment.h"
#include "shop/offers/SpecialOfferMiniPack.h"
#include "shop/offers/StoreSale.h"

namespace shop {

// An offer for money.
class StoreSpecialOffer : public SpecialOffer, public StoreSale {
public:
    // The general rules aren't enough: it also needs a product that the store has initialized, and
    // it disappears once it is sold out.
    bool IsAvailableOnLocation(SpecialOfferLocation where) override {
        return SpecialOffer::IsAvailableOnLocation(where) && IsInStore() && !IsSoldOut();
    }
    // This only starts the purchase; the outcome comes through ResultTransaction.
    void Use() override { Buy(); }
    // An offer that isn't for one time only never sells out, however often it was bought.
    // WasBought asks by key and version, so a purchase of version 1 doesn't answer for version 2.
    bool IsSoldOut() const override { return OneTimePurchase() && WasBought(); }
    std::string GetLocalizedOldPriceText() const override { return PriceOf(PreviousProductKey); }
    std::string GetLocalizedNewPriceText() const override { return PriceOf(ProductKey); }
    float GetLocalizedNewPriceValue() const override;
    std::string GetPurchaseName() const override { return ProductKey; }

    game::ProductsPack* GetProductsPack() override { return &ProductsPack(); }
    int GetOfferVersion() const override { return OfferVersion; }

protected:
    void InitByJSON(const engine::Json& json) override;
    ISpecialOffer& Sold() override { return *this; }
    ISpecialOffer& WholeOffer() override { return *this; }
};

// ... for some players only.
class AdvancedStoreSpecialOffer : public StoreSpecialOffer {
public:
    bool IsAvailableOnLocation(SpecialOfferLocation where) override;

    // By which the player may have it now; empty when they belong to none of them.
    std::string CurrentSegmentOfferID() const;

protected:
    void InitByJSON(const engine::Json& json) override;

private:
    // In the order of the JSON reader's list, which decides what CurrentSegmentOfferID finds
    // first.
    std::vector<std::string> segments;
};

// One of several packs in an offer. Each can be had once.
class StoreSpecialOfferMiniPack : public SpecialOfferMiniPack, public StoreSale {
public:
    bool IsInitialized() const override { return IsInStore(); }
    void Use() override { Buy(); }
    // Unlike a whole offer, a pack doesn't ask for OneTimePurchase: one purchase in this version
    // is enough.
    bool IsSoldOut() const override { return WasBought(); }
    std::string GetLocalizedOldPriceText() const override { return PriceOf(PreviousProductKey); }
    std::string GetLocalizedNewPriceText() const override { return PriceOf(ProductKey); }
    std::string GetPurchaseName() const override { return ProductKey; }

    game::ProductsPack* GetProductsPack() override { return &ProductsPack(); }
    int GetOfferVersion() const override { return OfferVersion(); }
    void ResultTransaction(IAPProduct& product, TXN_RESULT result,
                           const std::string& purchaseName) override;

protected:
    void InitByJSON(const engine::Json& json) override;
    ISpecialOffer& Sold() override { return *this; }
    // The parent must be set before a purchase begins, because SendTransaction already asks it for
    // the time left.
    ISpecialOffer& WholeOffer() override { return *parent; }
};

}  // namespace shop
