#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "events/pets/HelperShopItemsSettings.h"
#include "shop/Bank.h"
#include "ui/windows/UIPopupWindow.h"

namespace events {

// Sells helpers of one kind for coins, in packs.
class PetsShopPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "PetsShopPopup";

    struct OptionView {
        REFLECTED()
        engine::Ref<engine::Label> CoinsText;
        engine::Ref<engine::Label> QuantityText;
    };
    struct HelperView {
        REFLECTED()
        core::SoftCurrencyType Type = core::SoftCurrencyType::RaccoonHelper;
        engine::PictureName picture;
    };

    engine::Ref<HelperShopItemsSettings> _helpersSettings;
    std::vector<OptionView> optionViews;
    std::vector<HelperView> HelperViews;
    engine::Refs<engine::Image> pictures;                     // all that show who is sold
    engine::Ref<engine::SceneObject> _actualBuyButtonObject;  // the packs
    engine::Ref<engine::SceneObject> _fueBuyButtonObject;     // one for nothing
    shop::PurchaseSource source;

    // Set by whoever opens it.
    core::SoftCurrencyType HelperType = core::SoftCurrencyType::RaccoonHelper;

    // The very first helper is a present.
    static bool IsFue();

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;
    void BuyButtonAction(int number);
    void OnFueButtonClick();

private:
    const HelperShopItem* Item() const;
    void MakeRoom();
    void SetView(const HelperShopItem& item);
    void Receive(const HelperShopItemOption& option);
    void Report(const HelperShopItemOption& option) const;
    void GoToBank();

    bool hasMadeRoom = false;
};

}  // namespace events
