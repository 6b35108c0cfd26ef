#pragma once

#include <optional>

#include "engine/canvas/Label.h"
#include "game/products/NestedProductsPackWithPrice.h"
#include "levelscreen/windows/GoalRow.h"
#include "shop/Bank.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// A level is lost unless the player buys a way on: the goals that he hasn't reached, an offer and
// its price. Each kind tells what is offered, and what is different with it.
class UILostLevelWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::SceneObject> TaskItemsContainer;
    engine::Ref<engine::Template> TaskItemTemplate;
    engine::Ref<engine::SceneObject> BoostersContainer;  // what is offered
    engine::Ref<engine::Label> CoinsCount;
    shop::PurchaseSource source;

    void TryCloseWindowByEscapeButton() override;
    void ButtonPlayAction();
    virtual void ButtonCloseAction();

protected:
    // --- going on

    virtual bool MayBuy() const { return IsWindowVisible(); }
    virtual std::optional<int> Price() const = 0;  // none: there is nothing to buy
    virtual void Buy() = 0;                        // the coins are spent
    virtual void VisitBank() = 0;                  // there were too few

    // Each loss offers the next pack; whoever has seen them all gets the last one again.
    static game::ProductsPackWithPrice* PackFor(game::NestedProductsPackWithPrice* packs,
                                                int number);
    // Gives what is in it, and tells of its price.
    static void Take(game::ProductsPackWithPrice& offer);

    // --- giving up

    virtual void Exit();       // for another try
    virtual void ForceExit();  // for the park
};

}  // namespace levelscreen
