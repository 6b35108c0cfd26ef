#pragma once

#include <string>

#include "engine/canvas/Label.h"
#include "shop/bank/IShopElement.h"
#include "shop/purchases/IAPProduct.h"
#include "shop/purchases/IPaymentHandler.h"
#include "ui/toolkit/UIObject.h"

namespace shop {

// What an offer saves on one of the bank's products.
class UIProductDiscount : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> _discountTextElement;
    engine::Ref<engine::Label> _oldPriceTextElement;

    void SetDiscount(int percent, const std::string& oldPrice);
};

// Something that the bank sells. An offer may take its place: then it shows and sells that.
class UIProductBase : public ui::UIObject<IAPProduct>, public IPaymentHandler, public IShopElement {
    REFLECTED(ui::UIObject<IAPProduct>)

    engine::Ref<engine::Label> coinsTextElement;
    engine::Ref<engine::Label> priceTextElement;  // as the store writes it
    engine::Ref<UIProductDiscount> _productDiscount;

    int Amount() const override { return Origin()->GetTotalCoinsValue(); }
    bool IsPack() const override { return false; }

    void OnOriginSet() override;
    virtual void UpdateDiscount();
    void OnButtonClick();

    void ResultTransaction(IAPProduct* product, TXN_RESULT result, const std::string& purchaseName,
                           const std::string& paymentId, bool test) override;
    void WhenDestroyed() override;

protected:
    IAPProduct& Sold() const;

private:
    std::string beingBought;  // its key: a second tap buys nothing
    bool isBeforeDepositor = false;
};

}  // namespace shop
