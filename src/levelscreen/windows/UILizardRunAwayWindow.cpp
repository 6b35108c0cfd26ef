#include "levelscreen/windows/UILizardRunAwayWindow.h"

#include <algorithm>

#include "engine/base/IfAlive.h"
#include "engine/canvas/Control.h"
#include "game/GameController.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "game/products/ProductsConstants.h"
#include "game/products/ProductsPackStorage.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/view/FieldCamera.h"
#include "levelscreen/windows/LostAttempt.h"
#include "levelscreen/windows/OfferRow.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelFlow.h"
#include "match3/products/Match3ReturnLizzardSource.h"

namespace levelscreen {

using analytics::AnalyticsConstants;
using engine::IfAlive;
using game::GameController;
using game::ProductsPackWithPrice;

FIELDS(UILizardRunAwayWindow, TaskItemsContainer, TaskItemTemplate, BoostersContainer, CoinsCount,
       playButton, source)
METHODS(UILizardRunAwayWindow, ButtonPlayAction, ButtonCloseAction)

// --- the offer

// Whoever has seen them all gets the last one again.
ProductsPackWithPrice* UILizardRunAwayWindow::Offer() const {
    if (!m_ProductsPack || m_ProductsPack->ChildPacks().empty()) {
        return nullptr;
    }
    std::vector<ProductsPackWithPrice>& all = m_ProductsPack->ChildPacks();
    return &all[std::min<std::size_t>(m_FailNumber, all.size() - 1)];
}

UILizardRunAwayWindow& UILizardRunAwayWindow::SetData(const MainGoals& progress, int failNumber) {
    GoalRow::Show(*TaskItemsContainer, *TaskItemTemplate, progress);
    if (game::ProductsPackStorage* packs = GameController::ProductPackStorage()) {
        m_ProductsPack = packs->GetPack<game::NestedProductsPackWithPrice>(
            std::string(game::ProductsConstants::PACK_LIZZARD_RUN_AWAY));
    }
    m_FailNumber = std::max(failNumber - 1, 0);
    if (ProductsPackWithPrice* offer = Offer()) {
        OfferRow::Show(*BoostersContainer, *offer);
        CoinsCount->SetText(std::to_string(offer->Price()));
    }
    RefreshPrice();
    return *this;
}

void UILizardRunAwayWindow::RefreshPrice() {
    const ProductsPackWithPrice* offer = Offer();
    playButton->Need<engine::Control>().interactable = offer && shop::Bank::MayPay(offer->Price());
}

void UILizardRunAwayWindow::OpenWindow() {
    HUDController::HideHUD();
    HUDController::ShowAlice(false);
    HUDController::ShowInventory();
    HUDController::DisableButtons();
    if (FieldCamera* camera = FieldCamera::Instance()) {
        camera->HideField();
    }
    UIPopupWindow::OpenWindow();
}

void UILizardRunAwayWindow::TryCloseWindowByEscapeButton() {
    if (IsWindowCompletelyOpen()) {
        ButtonCloseAction();
    }
}

// --- going on

void UILizardRunAwayWindow::ButtonPlayAction() {
    game::Purse* purse = game::Purse::Instance();
    ProductsPackWithPrice* offer = Offer();
    if (!IsWindowCompletelyOpen() || !purse || !offer) {
        return;
    }
    if (purse->TrySpendCoins(offer->Price())) {
        Give(*offer);
    } else {
        VisitBank();
    }
}

void UILizardRunAwayWindow::Give(ProductsPackWithPrice& offer) {
    offer.Use();
    game::DTOProduct::Coins(offer.Price())
        .At(offer.SourceTypeId(), offer.SourceId())
        .For(offer.Key(), offer.SourceId())
        .Report(game::Moved::Spent);
    for (game::Product& product : offer.Products()) {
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
    shop::Bank::Visit(source, source.buySourceId.key, [self = engine::Ref(this)] {
        if (self) {
            self->RefreshPrice();
            self->OpenWindow();
        }
    });
}

// --- giving up

void UILizardRunAwayWindow::ButtonCloseAction() {
    if (IsWindowVisible()) {
        LostAttempt::GiveUp(IfAlive(this, &UILizardRunAwayWindow::Exit),
                            IfAlive(this, &UILizardRunAwayWindow::ForceExit));
    }
}

void UILizardRunAwayWindow::Exit() {
    LostAttempt::End(LostAttempt::Left::No);
    ClosePopupDenied();
    LostAttempt::OfferAnother();
}

void UILizardRunAwayWindow::ForceExit() {
    LostAttempt::End(LostAttempt::Left::No);
    ClosePopupDenied();
    if (GameController::HasInstance()) {
        match3::QuitMatch3Level();
    }
}

}  // namespace levelscreen
