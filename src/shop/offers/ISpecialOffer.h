#pragma once

#include <string>
#include <vector>

#include "game/products/ProductsPack.h"
#include "shop/offers/SpecialOfferLocation.h"

namespace shop {

// What windows and statistics see of an offer, or of one pack among several in an offer.
class ISpecialOffer {
public:
    virtual ~ISpecialOffer() = default;

    virtual bool IsAvailableOnLocation(SpecialOfferLocation location) = 0;
    virtual void Use() = 0;  // the player wants it
    virtual int Priority() const = 0;
    virtual std::string GetLocalizedOldPriceText() const = 0;
    virtual std::string GetLocalizedNewPriceText() const = 0;
    virtual float GetLocalizedNewPriceValue() const = 0;
    virtual game::ProductsPack& ProductsPack() = 0;
    virtual SpecialOfferLocation LocationFlags() const = 0;
    virtual bool OneTimePurchase() const = 0;
    virtual const std::string& Id() const = 0;
    virtual int Percent() const = 0;
    virtual bool IsTimedOffer() const = 0;
    virtual bool Expired() const = 0;
    virtual bool IsSoldOut() const = 0;
    virtual int GetSecondsLeft() const = 0;
    virtual std::string GetPurchaseName() const = 0;
    virtual int Limit() const = 0;
    virtual bool IsGift() const { return false; }  // there is nothing to pay
};

// One pack among several.
class IOfferMiniPack {
public:
    virtual ~IOfferMiniPack() = default;
    virtual ISpecialOffer& ParrentOffer() const = 0;
};

// An offer of several packs, in order.
class ICombinedSpecialOffer {
public:
    virtual ~ICombinedSpecialOffer() = default;
    virtual std::vector<ISpecialOffer*> Packs() const = 0;
};

}  // namespace shop
