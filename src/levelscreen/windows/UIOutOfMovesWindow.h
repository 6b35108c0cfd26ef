#pragma once

#include <vector>

#include "game/products/NestedProductsPackWithPrice.h"
#include "levelscreen/windows/GoalRow.h"
#include "levelscreen/windows/UIOutOfMovesAdvertisementButton.h"
#include "shop/Bank.h"
#include "ui/windows/UIBaseProduct.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// The moves are used up, but not all goals are reached: some more are for sale. Each further time
// the next pack is offered.
class UIOutOfMovesWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "OutOfMoves";

    engine::Ref<engine::RectTransform> PlayButtonTransform;
    engine::Ref<engine::RectTransform> FreeButtonTransform;
    engine::Ref<UIOutOfMovesAdvertisementButton> adsButtons;
    engine::Ref<engine::SceneObject> TaskItemsContainer;
    engine::Ref<engine::Template> TaskItemTemplate;
    engine::Ref<engine::SceneObject> BoostersContainer;  // what is offered
    engine::Ref<engine::SceneObject> BoostersPanel;
    engine::Ref<engine::Label> heading;  // above the goals
    engine::Ref<engine::Label> CoinsCount;
    engine::Ref<engine::Label> CoinsCountAd;
    shop::PurchaseSource source;

    static constexpr const char* FREE = "FUEaddStepsFree";

    virtual UIOutOfMovesWindow& SetData(const MainGoals& progress, int failNumber);
    void SetFUEMode(bool on) { fueMode = on; }  // a tutorial shows the price as nothing

    void OpenWindow() override;
    void TryCloseWindowByEscapeButton() override;

    virtual void ButtonPlayAction();
    void FreeButtonAction();
    void ButtonAdvertisementAction();
    virtual void ButtonCloseAction();

    // The level wants its players to get some moves for nothing.
    static bool IsFree();

protected:
    virtual void Exit();
    virtual void ForceExit();

private:
    game::ProductsPackWithPrice* Offer(game::NestedProductsPackWithPrice* packs) const;
    void ShowOffer(game::ProductsPackWithPrice* offer);
    void Give(game::ProductsPackWithPrice& offer);
    void Track(game::ProductsPackWithPrice& offer, int productActionId) const;
    void Continue();
    void VisitBank();
    void OfferHelp();

    bool fueMode = false;
    engine::Ref<game::NestedProductsPackWithPrice> m_ProductsPack;
    engine::Ref<game::NestedProductsPackWithPrice> m_FreeProductsPack;
    int m_FailNumber = 0;
};

}  // namespace levelscreen
