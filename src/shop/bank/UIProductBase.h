#pragma once

#include <string>
#include <vector>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "shop/purchases/IAPProduct.h"
#include "shop/purchases/IPaymentHandler.h"
#include "ui/toolkit/UIObject.h"

namespace shop {

// Coins that the bank sells.
class UIProductBase : public ui::UIObject<IAPProduct>, public IPaymentHandler {
    REFLECTED(ui::UIObject<IAPProduct>)

    engine::Ref<engine::Label> coinsTextElement;
    engine::Ref<engine::Label> priceTextElement;  // as the store writes it
    engine::Ref<engine::Image> iconImage;

    void OnOriginSet() override;
    void OnButtonClick();

    void ResultTransaction(IAPProduct* product, TXN_RESULT result, const std::string& purchaseName,
                           const std::string& paymentId, bool test) override;
    void WhenDestroyed() override;

private:
    bool isBeingBought = false;  // a second tap buys nothing
    bool isBeforeDepositor = false;
};

}  // namespace shop
