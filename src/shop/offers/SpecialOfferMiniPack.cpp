#include "shop/offers/SpecialOfferMiniPack.h"

#include <stdexcept>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "shop/offers/GameSpecialOffer.h"
#include "shop/offers/StoreSpecialOffer.h"
#include "shop/purchases/IAPSettings.h"

namespace shop {

std::unique_ptr<SpecialOfferMiniPack> SpecialOfferMiniPack::CreateSpecialOfferByJSON(
    const engine::Json& json, SpecialOffer& parent, int index) {
    const std::string type = engine::Lower(json["type"].Text());
    std::unique_ptr<SpecialOfferMiniPack> made;
    if (type == "coins") {
        made = std::make_unique<GameSpecialOfferMiniPack>();
    } else if (type == "group") {
        throw std::invalid_argument("a group can't lie in a group");
    } else {
        made = std::make_unique<StoreSpecialOfferMiniPack>();
    }
    made->parent = &parent;
    made->id = engine::Format("{0}_{1}", parent.Id(), index);
    made->InitByJSON(json);
    return made;
}

void SpecialOfferMiniPack::InitByJSON(const engine::Json& json) {
    pack = core::Settings::Get<IAPSettings>().GetProductsPack(
        IAPSettings::ReadRewards(json["rewards"]));
    percent = static_cast<int>(json["percent"].Whole());
}

}  // namespace shop
