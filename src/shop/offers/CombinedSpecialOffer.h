#pragma once

#include <memory>
#include <string>
#include <vector>

#include "shop/offers/SpecialOfferMiniPack.h"

namespace shop {

// Several packs in one window, each bought by itself. What the offer itself gives comes on top when
// it is sold out.
class CombinedSpecialOffer : public SpecialOffer, public ICombinedSpecialOffer {
public:
    std::vector<ISpecialOffer*> Packs() const override;
    const std::vector<std::unique_ptr<SpecialOfferMiniPack>>& MiniPacks() const {
        return miniPacks;
    }

    bool IsAvailableOnLocation(SpecialOfferLocation where) override;
    bool IsSoldOut() const override;
    void Use() override;  // a pack was bought: this may have been the last one
    std::string GetLocalizedOldPriceText() const override { return "old"; }
    std::string GetLocalizedNewPriceText() const override { return "new"; }
    float GetLocalizedNewPriceValue() const override { return 0; }
    std::string GetPurchaseName() const override { return Id(); }

protected:
    void InitByJSON(const engine::Json& json) override;

private:
    std::vector<std::unique_ptr<SpecialOfferMiniPack>> miniPacks;
    std::vector<std::string> segments;
    bool _checkAny = false;  // one pack is enough to sell it out
};

}  // namespace shop
