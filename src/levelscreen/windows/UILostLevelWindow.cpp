/*
 * The common part of the windows that follow a lost attempt: paying to go on, or giving up.
 * ButtonPlayAction leaves the price, the purchase and the visit to the bank to the derived window.
 * ButtonCloseAction gives LostAttempt two ways out, Exit and ForceExit.
 */
#include "levelscreen/windows/UILostLevelWindow.h"

#include <algorithm>

#include "engine/base/IfAlive.h"
#include "game/GameController.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "levelscreen/windows/LostAttempt.h"
#include "match3/levels/LevelFlow.h"

namespace levelscreen {

using engine::IfAlive;
using game::ProductsPackWithPrice;

FIELDS(UILostLevelWindow, TaskItemsContainer, TaskItemTemplate, BoostersContainer, CoinsCount,
       source)
METHODS(UILostLevelWindow, ButtonPlayAction, ButtonCloseAction)

// --- going on

ProductsPackWithPrice* UILostLevelWindow::PackFor(game::NestedProductsPackWithPrice* packs,
                                                  int number) {
    // An empty list has to be caught here, because its size less one would wrap around to a huge
    // index below.
    if (!packs || packs->ChildPacks().empty()) {
        return nullptr;
    }
    std::vector<ProductsPackWithPrice>& all = packs->ChildPacks();
    // Past the end the last pack is offered again: with 3 packs, number 5 gives index 2.
    return &all[std::min<std::size_t>(number, all.size() - 1)];
}

void UILostLevelWindow::Take(ProductsPackWithPrice& offer) {
    // The coins have left the purse before this is called; here the pack is used and the spending
    // is reported.
    offer.Use();
    game::DTOProduct::Coins(offer.Price())
        .At(offer.SourceTypeId(), offer.SourceId())
        .For(offer.Key(), offer.SourceId())
        .Report(game::Moved::Spent);
}

void UILostLevelWindow::ButtonPlayAction() {
    game::Purse* purse = game::Purse::Instance();
    const std::optional<int> price = Price();
    if (!MayBuy() || !purse || !price) {
        return;
    }
    // Checks and pays in one step, so Buy runs only when the coins have been taken.
    if (purse->TrySpendCoins(*price)) {
        Buy();
    } else {
        VisitBank();
    }
}

// --- giving up

// Without an end of the attempt the level would wait for ever.
void UILostLevelWindow::TryCloseWindowByEscapeButton() {
    if (IsWindowCompletelyOpen() && !_preventEscape) {
        ButtonCloseAction();
    }
}

void UILostLevelWindow::ButtonCloseAction() {
    if (IsWindowVisible()) {
        LostAttempt::GiveUp(IfAlive(this, &UILostLevelWindow::Exit),
                            IfAlive(this, &UILostLevelWindow::ForceExit));
    }
}

void UILostLevelWindow::Exit() {
    // The attempt is ended before the window closes, and another is offered once it has closed.
    LostAttempt::End(LostAttempt::Left::No);
    ClosePopupDenied();
    LostAttempt::OfferAnother();
}

void UILostLevelWindow::ForceExit() {
    LostAttempt::End(LostAttempt::Left::No);
    ClosePopupDenied();
    // Unlike Exit this offers no other attempt but leaves the level, if there is a game to leave.
    if (game::GameController::HasInstance()) {
        match3::QuitMatch3Level();
    }
}

}  // namespace levelscreen
