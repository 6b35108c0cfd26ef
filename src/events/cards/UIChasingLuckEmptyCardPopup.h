#pragma once

#include "events/cards/UIChasingLuckRows.h"
#include "shop/Bank.h"
#include "ui/windows/UIPopupWindow.h"

namespace events {

// The card was empty: the player pays and stays, which is accepted, or he goes home.
class UIChasingLuckEmptyCardPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "ChasingLuckEmptyCardPopup";

    engine::Ref<engine::SceneObject> price;
    engine::Ref<engine::Label> _continuePriceText;
    engine::Ref<engine::SceneObject> free;  // in place of the price
    engine::Ref<engine::SceneObject> whatIsLost;
    engine::Ref<engine::SceneObject> whatIsKept;
    engine::Ref<UIChasingLuckRewardsContainer> _loseRewardsContainer;
    engine::Ref<UIChasingLuckRewardsContainer> _sheriffRewardsContainer;
    shop::PurchaseSource source;

    void Ask(ChasingLuckPart& game, core::PopupCallback callback);
    void SetFreeView(bool isFree) const;  // as in the lesson

    void OnContinueClick();

private:
    engine::Ref<ChasingLuckPart> m_Game;
};

// Whether he really goes home, which is accepted. All that could still be won is shown again.
class UIChasingLuckQuitPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "ChasingLuckQuitPopup";

    engine::Ref<engine::Label> _grandPrizeText;
    engine::Ref<UIChasingLuckRewardsContainer> rewards;  // that he takes along

    void Ask(ChasingLuckPart& game, core::PopupCallback callback);
};

}  // namespace events
