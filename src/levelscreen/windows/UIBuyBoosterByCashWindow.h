#pragma once

#include "levelscreen/windows/UIBuyBoosterWindow.h"
#include "shop/Bank.h"
#include "shop/purchases/IPaymentHandler.h"

namespace levelscreen {

// Beside the three for coins it sells a pack of them for money, also in the middle of a level.
class UIBuyBoosterByCashWindow : public UIBuyBoosterWindow, public shop::IPaymentHandler {
    REFLECTED(UIBuyBoosterWindow)

    engine::Ref<engine::SceneObject> PaidBoosterContainer;
    engine::Ref<engine::Label> Paid_Count;  // its price, as the store writes it
    engine::Ref<engine::Label> paidAmount;  // how many there are in it

    // What the store calls the packs.
    std::string rakeIapProductKey;           // hammers
    std::string dynAndRainbowIapProductKey;  // pinwheels with a bomb
    std::string rocketIapProductKey;         // two rockets
    std::string rainbowIapProductKey;        // pinwheels, and whatever has none of its own
    std::string crossRocketIapProductKey;
    std::string gloveIapProductKey;

    // For statistics.
    core::IntConstant buySourceTypeId;
    core::IntConstant hammerSourceId;
    core::IntConstant crossRocketSourceId;
    core::IntConstant gloveSourceId;
    core::IntConstant preLevelSourceId;    // outside of levels
    core::IntConstant afterLevelSourceId;  // the others, in a level

    UIBuyBoosterWindow& SetData(core::BoosterType type, int coins) override;
    void OpenWindow() override;
    using UIBuyBoosterWindow::CloseWindow;
    void CloseWindow() override;

    void BuyIapProduct();
    void ResultTransaction(shop::IAPProduct* product, shop::TXN_RESULT result,
                           const std::string& purchaseName, const std::string& paymentId,
                           bool test) override;

private:
    const std::string& KeyOf(core::BoosterType type) const;
    core::IntConstant SourceOf(core::BoosterType type) const;
    shop::IAPProduct* IapProduct() const;  // null when nobody sells it

    core::BoosterType shown = core::BoosterType::Hammer;
    engine::Ref<engine::SceneObject> _paidBooster;
    bool isBuying = false;  // a second tap buys nothing
};

}  // namespace levelscreen
