/*
 * Declares a popup that ties a buy button and a heart price to labels for a timer and for coins.
 * It overrides both opening and closing, and also handles changes of an integer heart value.
 */
#pragma once

#include "core/util/ValueChangedArgs.h"
#include "engine/canvas/Label.h"
#include "shop/Bank.h"
#include "ui/windows/UIPopupWindow.h"
#include "ui/windows/UIUpdater.h"

namespace shop {

// All lives at once for coins, for who can't wait for the next one.
class UIMoreLivesPopUp : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "GetMoreLives";

    engine::Ref<engine::SceneObject> _buyButton;
    engine::Ref<engine::SceneObject> _timerDescriptionText;
    engine::Ref<ui::UIUpdater> _timerUpdater;
    engine::Ref<engine::Label> _timerText;
    engine::Ref<engine::Label> _coinsText;
    PurchaseSource source;

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    // The using line above keeps the base's overloads of this name visible, which the override
    // alone would hide.
    void CloseWindow() override;
    void BuyMoreButtonAction();
    void CloseByButton() { ClosePopupDenied(); }

    // Static, so the text can be had without a window.
    static std::string GetHeartRecoveryTimeLeftString();

private:
    void OnHeartsChanged(const core::ValueChangedArgs<int>& change);
    void ReportPurchase() const;

    int _heartPrice = 0;
};

}  // namespace shop
