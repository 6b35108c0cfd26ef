#pragma once

#include "engine/canvas/Label.h"
#include "game/products/NestedProductsPackWithPrice.h"
#include "levelscreen/windows/GoalRow.h"
#include "shop/Bank.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// The lizards have won, and may be called back for coins. Each further time the next pack is
// offered.
class UILizardRunAwayWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::SceneObject> TaskItemsContainer;
    engine::Ref<engine::Template> TaskItemTemplate;
    engine::Ref<engine::SceneObject> BoostersContainer;  // what is offered
    engine::Ref<engine::Label> CoinsCount;
    engine::Ref<engine::SceneObject> playButton;
    shop::PurchaseSource source;

    UILizardRunAwayWindow& SetData(const MainGoals& progress, int failNumber);

    void OpenWindow() override;
    void TryCloseWindowByEscapeButton() override;
    void ButtonPlayAction();
    void ButtonCloseAction();

private:
    game::ProductsPackWithPrice* Offer() const;
    void RefreshPrice();
    void Give(game::ProductsPackWithPrice& offer);
    void VisitBank();
    void Exit();
    void ForceExit();

    engine::Ref<game::NestedProductsPackWithPrice> m_ProductsPack;
    int m_FailNumber = 0;
};

}  // namespace levelscreen
