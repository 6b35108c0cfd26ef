#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "core/types/PopupCallbackParameters.h"
#include "engine/base/Event.h"
#include "engine/draw/PictureName.h"
#include "game/products/BaseProductsPack.h"
#include "park/shop/Status.h"
#include "settings/Price.h"
#include "shop/Bank.h"
#include "shop/items/Purchase.h"

namespace shop {

using park::Status;

// Something that the shop sells for coins. A purchase first plays a scene in the park, which shows
// the thing at its place and asks. Only then is it paid, and the player's: both in one step, so
// that no save has one without the other.
class ShopItem : public core::Node {
    REFLECTED(core::Node)

    std::string key;                           // for good: saves know it
    std::vector<settings::Price> prices;       // the first is the usual one
    std::string giftPackName;                  // what comes with it
    Status serializedStatus = Status::locked;  // as long as no save knows better
    std::string cutsceneObject;                // the name of the scene
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;  // all must hold to unlock it
    PurchaseSource source;

    Status status = Status::locked;  // now
    engine::Event<ShopItem&> OnBuy;  // it is the player's

    virtual bool CanBuy() const;
    virtual void Buy(const settings::Price& price);
    // What the player answered in the scene; the first one counts. False unless it is theirs now.
    bool OnChoise(core::PopupCallbackType answer);
    virtual void ForceComplete();  // without paying

    // Looks at the park: the player may own it already, or have no place for it yet.
    virtual void Refresh() {}
    virtual bool IsForSale() const { return true; }

    virtual std::vector<settings::Price> Prices() const { return prices; }
    virtual engine::PictureName Icon() const = 0;
    virtual std::string Whose() const = 0;       // the building or the animal that the scene shows
    game::BaseProductsPack* GetProduct() const;  // the gift; null when there is none
    const settings::Price& ChosenPrice() const { return m_Price; }  // of the purchase

    std::string LocalizedShopItemName() const { return Text("Name"); }
    std::string LocalizedShopItemDescription() const { return Text("Description"); }

protected:
    virtual void TrackItem(const settings::Price&) const {}
    virtual void LeadToMore(const settings::Price& price);  // the player can't pay it: to the bank
    virtual bool Complete();  // false when it can't be paid: then nothing has changed

    settings::Price m_Price;

private:
    bool ShowCutsene();
    std::string Text(const std::string& what) const;

    Purchase purchase{*this};
};

}  // namespace shop
