/*
 * Sells one skin of one building, looked up by name in the park whenever it is needed. The skin
 * holds the lasting state: Refresh() takes its purchase over into the item's status, and
 * ForceComplete() writes one back to it. Complete() lets the base do the purchase and then reports
 * two movements, the currency spent and the skin bought.
 */
#include "shop/items/BuildingShopItem.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOShop.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "park/buildings/LocationController.h"

namespace shop {

using analytics::AnalyticsConstants;
using game::DTOProduct;
using park::LocationController;

FIELDS(BuildingShopItem, buildingName, skinName)

park::BuildingSkinOption* BuildingShopItem::Skin() const {
    park::Building* building = LocationController::Find(buildingName);
    return building ? building->SkinOptions.Find(skinName) : nullptr;
}

void BuildingShopItem::Refresh() {
    const park::BuildingSkinOption* skin = Skin();
    // This goes one way: a skin that isn't purchased, or isn't found, leaves the status as it was.
    if (skin && skin->Purchased) {
        status = Status::bought;
    }
}

bool BuildingShopItem::IsForSale() const {
    const park::Building* building = LocationController::Find(buildingName);
    return building && building->IsCustomizable();
}

std::vector<settings::Price> BuildingShopItem::Prices() const {
    // The item's own prices win. Only when it has none is the skin asked, whose price is in coins;
    // without a skin the list stays empty.
    const park::BuildingSkinOption* skin = prices.empty() ? Skin() : nullptr;
    return skin ? std::vector{settings::Price{core::SoftCurrencyType::Coins, skin->Price}} : prices;
}

engine::PictureName BuildingShopItem::Icon() const {
    const park::BuildingSkinOption* skin = Skin();
    return skin ? skin->UISprite : "";
}

void BuildingShopItem::TrackItem(const settings::Price& price) const {
    analytics::AnalyticsController::Call(&analytics::IShopHandler::Shop,
                                         {.itemId = key,
                                          .spentCount = price.value,
                                          .currencyType = price.currencyType,
                                          .categoryId = "buildings"});
}

bool BuildingShopItem::Complete() {
    const park::BuildingSkinOption* skin = Skin();
    // The skin is checked before the base is called, so nothing is completed for one that the park
    // lacks. If the base refuses, nothing is reported.
    if (!skin || !ShopItem::Complete()) {
        return false;
    }
    const std::string name = buildingName + "." + skinName;
    const bool isCoins = m_Price.currencyType == core::SoftCurrencyType::Coins;
    (isCoins ? DTOProduct::Coins(m_Price.value)
             : DTOProduct::Of(AnalyticsConstants::GetProductByCurrency(m_Price.currencyType),
                              m_Price.value,
                              game::Purse::Instance()->GetCurrency(m_Price.currencyType)))
        .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
        .For(name, "shop")
        .Report(game::Moved::Spent);
    // Only coins count as the cost here: a price of 500 coins gives 500, while 500 of another
    // currency give 0 and appear just in the report above.
    DTOProduct::Of({skin->BackofficeId, name}, 1, 1)
        .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
        .Costing(isCoins ? m_Price.value : 0)
        .Report(game::Moved::Bought);
    return true;
}

void BuildingShopItem::ForceComplete() {
    if (park::BuildingSkinOption* skin = Skin()) {
        // Marked on the skin itself, so Refresh() finds it bought, also in another item that names
        // the same skin.
        skin->status = Status::unlocked;
        skin->Purchased = true;
    }
    ShopItem::ForceComplete();
}

}  // namespace shop
