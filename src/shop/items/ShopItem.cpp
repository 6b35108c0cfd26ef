/*
 * Carries a purchase from the tap to the save. Buy checks status and purse, remembers the price
 * and starts the scene. The answer comes back through OnChoise, which pays in Complete and hands
 * everything over in ForceComplete. Who can't pay is led to the bank instead.
 */
#include "shop/items/ShopItem.h"

#include "core/localization/Language.h"
#include "core/util/UIConstants.h"
#include "game/GameController.h"
#include "game/Purse.h"
#include "game/products/ProductsPackStorage.h"
#include "game/save/StorageController.h"
#include "shop/items/ShopController.h"
#include "story/graph/ActionManagerExtention.h"
#include "ui/windows/UIMainControllerExtention.h"

namespace shop {

using core::PopupCallbackType;
using game::Purse;
using story::ActionManager;

FIELDS(ShopItem, key, prices, giftPackName, serializedStatus, cutsceneObject, conditions, source)

static bool HasEnough(const settings::Price& price) {
    return Purse::Instance()->HasCurrencyAmount(price.value, price.currencyType);
}

bool ShopItem::CanBuy() const {
    // Only the first price counts here, and an item without prices can't be bought this way.
    const std::vector<settings::Price> all = Prices();
    return status == Status::unlocked && !all.empty() && HasEnough(all.front());
}

// While a scene plays, another purchase waits for its answer: a second tap buys nothing.
void ShopItem::Buy(const settings::Price& price) {
    if (status != Status::unlocked || ActionManager::Plays()) {
        return;
    }
    if (!HasEnough(price)) {
        return LeadToMore(price);
    }
    // Both are set before the scene starts: Complete charges m_Price, and OnChoise accepts nothing
    // unless isAsked is set.
    m_Price = price;
    purchase.isAsked = true;
    if (ShowCutsene()) {
        TrackItem(price);
    }
}

void ShopItem::LeadToMore(const settings::Price&) {
    Bank::Visit(source, key, [] {});
}

bool ShopItem::ShowCutsene() {
    ui::UIMainControllerExtention::CloseIfMade(core::UIConstants::WINDOW_JOURNAL);
    ActionManager& manager = *ActionManager::Instance();
    // DoStart is reached only when the scene could be read. If either fails, Buy doesn't track the
    // item.
    return story::ActionManagerExtention::ReadFromScriptableObject(
               manager, cutsceneObject, &purchase, ActionManager::Clear::No) &&
           manager.DoStart();
}

bool ShopItem::OnChoise(PopupCallbackType answer) {
    // The exchange clears isAsked whatever the answer is. If Accepted comes twice for a price of
    // 100, the first takes 100 and the second finds false and takes nothing.
    return std::exchange(purchase.isAsked, false) && answer == PopupCallbackType::Accepted &&
           Complete();
}

bool ShopItem::Complete() {
    if (!Purse::Instance()->TrySubstractCurrency(m_Price.value, m_Price.currencyType)) {
        return false;
    }
    ForceComplete();
    return true;
}

// During a scene nothing is saved: it is done as soon as the scene is over.
void ShopItem::ForceComplete() {
    if (game::BaseProductsPack* gift = GetProduct()) {
        gift->Use();
    }
    // The status is set before OnBuy is raised, so its listeners already find the item bought. The
    // save is asked for last and holds the gift too.
    ShopController::Instance()->BuyShopItem(key);
    OnBuy(*this);
    ActionManager::Afterwards(
        [] { game::StorageController::Instance()->SaveAll(game::FromMatch3::No); });
}

game::BaseProductsPack* ShopItem::GetProduct() const {
    game::ProductsPackStorage* packs = game::GameController::ProductPackStorage();
    return packs && !giftPackName.empty() ? packs->GetPack(giftPackName) : nullptr;
}

std::string ShopItem::Text(const std::string& what) const {
    return core::Language::Get(key + "." + what, "Shop");
}

}  // namespace shop
