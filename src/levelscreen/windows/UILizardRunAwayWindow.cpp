/*
 * Offers to go on for coins after the lizards have run away. SetData keeps the packs and the
 * number of the failure, and the offer is looked up from these two whenever it is needed. The base
 * class handles the play button: it asks Price, takes the coins and calls Buy, or calls VisitBank
 * when they can't be spent.
 */
#include "levelscreen/windows/UILizardRunAwayWindow.h"

#include <algorithm>

#include "analytics/AnalyticsConstants.h"
#include "engine/canvas/Control.h"
#include "game/GameController.h"
#include "game/products/ProductsConstants.h"
#include "game/products/ProductsPackStorage.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/view/FieldCamera.h"
#include "levelscreen/windows/OfferRow.h"
#include "match3/events/Handlers.h"
#include "match3/products/Match3ReturnLizzardSource.h"

namespace levelscreen {

using analytics::AnalyticsConstants;
using game::ProductsPackWithPrice;

FIELDS(UILizardRunAwayWindow, playButton)

// --- the offer

std::optional<int> UILizardRunAwayWindow::Price() const {
    // Without a pack there is no price, and the base class then ignores the play button.
    const ProductsPackWithPrice* offer = PackFor(m_ProductsPack, m_FailNumber);
    return offer ? std::optional(offer->Price()) : std::nullopt;
}

UILizardRunAwayWindow& UILizardRunAwayWindow::SetData(const MainGoals& progress, int failNumber) {
    GoalRow::Show(*TaskItemsContainer, *TaskItemTemplate, progress);
    if (game::ProductsPackStorage* packs = game::GameController::ProductPackStorage()) {
        m_ProductsPack = packs->GetPack<game::NestedProductsPackWithPrice>(
            std::string(game::ProductsConstants::PACK_LIZZARD_RUN_AWAY));
    }
    // Failures count from 1 and packs from 0: the third failure gives index 2, and both 0 and 1
    // give the first pack. PackFor takes care of numbers past the end.
    m_FailNumber = std::max(failNumber - 1, 0);
    if (ProductsPackWithPrice* offer = PackFor(m_ProductsPack, m_FailNumber)) {
        OfferRow::Show(*BoostersContainer, *offer);
        CoinsCount->SetText(std::to_string(offer->Price()));
    }
    RefreshPrice();
    return *this;
}

void UILizardRunAwayWindow::RefreshPrice() {
    const std::optional<int> price = Price();
    playButton->Need<engine::Control>().interactable = price && shop::Bank::MayPay(*price);
}

void UILizardRunAwayWindow::OpenWindow() {
    HUDController::HideHUD();
    HUDController::ShowAlice(false);
    HUDController::ShowInventory();
    HUDController::DisableButtons();
    if (FieldCamera* camera = FieldCamera::Instance()) {
        // Buy shows the field again once the window has been accepted.
        camera->HideField();
    }
    UIPopupWindow::OpenWindow();
}

// --- going on

void UILizardRunAwayWindow::Buy() {
    // Needs no check: the base class calls this after Price() has given a value, and that comes
    // from the same lookup.
    ProductsPackWithPrice& offer = *PackFor(m_ProductsPack, m_FailNumber);
    Take(offer);
    for (game::Product& product : offer.Products()) {
        // The first product that brings lizards back is tracked and announced with its count and
        // the price of the whole pack. The loop ends there, so one purchase is announced once at
        // most.
        if (dynamic_cast<match3::Match3ReturnLizzardSource*>(product.Source())) {
            const int action = AnalyticsConstants::GS_PRODUCT_ACTION_BUY;
            product.Track(action, offer.Price());
            match3::EventManager::Notify(&match3::ILizzardRunAwayHandler::BuyLizzardDeal,
                                         offer.Price(), product.Count(), std::to_string(action));
            break;
        }
    }
    HUDController::HideAlice(false);
    HUDController::ShowHUD();
    ClosePopupAccepted();
    if (FieldCamera* camera = FieldCamera::Instance()) {
        camera->ShowField();
    }
}

void UILizardRunAwayWindow::VisitBank() {
    StepAside();
    HUDController::HideAlice(false);
    // The window may be gone by the time the bank is left, and then nothing is opened again.
    // Otherwise the button is refreshed first, as the player may have more coins now.
    shop::Bank::Visit(source, source.buySourceId.key, [self = engine::Ref(this)] {
        if (self) {
            self->RefreshPrice();
            self->OpenWindow();
        }
    });
}

}  // namespace levelscreen
