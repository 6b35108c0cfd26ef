#include "levelscreen/windows/UIOutOfMovesWindow.h"

#include <algorithm>

#include "analytics/AnalyticsConstants.h"
#include "core/localization/Language.h"
#include "core/util/UIConstants.h"
#include "engine/canvas/Control.h"
#include "game/GameController.h"
#include "game/products/ProductsConstants.h"
#include "game/products/ProductsPackStorage.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/windows/LostAttempt.h"
#include "levelscreen/windows/OfferRow.h"
#include "levelscreen/windows/UINoobHelpWindow.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelFlow.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/products/Match3MovesSource.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using analytics::AnalyticsConstants;
using engine::Ref;
using game::GameController;
using game::ProductsPackWithPrice;

FIELDS(UIOutOfMovesWindow, PlayButtonTransform, FreeButtonTransform, adsButtons, BoostersPanel,
       heading, CoinsCountAd)
METHODS(UIOutOfMovesWindow, FreeButtonAction, ButtonAdvertisementAction)

bool UIOutOfMovesWindow::IsFree() {
    const match3::FieldData* level =
        match3::FieldAssistant::HasMain() ? &match3::FieldAssistant::Main().fieldData : nullptr;
    return level && level->freeAdditionalMoves;
}

// --- the offer

// Of two products the first that gives moves.
static game::Product* MovesIn(ProductsPackWithPrice& offer) {
    for (game::Product& product : offer.Products()) {
        if (dynamic_cast<match3::Match3MovesSource*>(product.Source())) {
            return &product;
        }
    }
    return nullptr;
}

UIOutOfMovesWindow& UIOutOfMovesWindow::SetData(const MainGoals& progress, int failNumber) {
    GoalRow::Show(*TaskItemsContainer, *TaskItemTemplate, progress);

    if (game::ProductsPackStorage* packs = GameController::ProductPackStorage()) {
        using Packs = game::NestedProductsPackWithPrice;
        using Names = game::ProductsConstants;
        m_ProductsPack = packs->GetPack<Packs>(std::string(Names::PACK_OUT_OF_MOVES));
        m_FreeProductsPack = packs->GetPack<Packs>(std::string(Names::PACK_OUT_OF_MOVES_FREE));
    }
    auto* packs = IsFree() ? m_FreeProductsPack.Get() : m_ProductsPack.Get();
    const int last = packs ? static_cast<int>(packs->ChildPacks().size()) - 1 : 0;
    m_FailNumber = std::max(std::min(failNumber - 1, last), 0);
    ShowOffer();
    return *this;
}

// The packs for coins, also where some moves are free.
std::optional<int> UIOutOfMovesWindow::Price() const {
    const ProductsPackWithPrice* offer = PackFor(m_ProductsPack, m_FailNumber);
    return offer ? std::optional(offer->Price()) : std::nullopt;
}

void UIOutOfMovesWindow::ShowOffer() {
    ProductsPackWithPrice* offer =
        PackFor(IsFree() ? m_FreeProductsPack : m_ProductsPack, m_FailNumber);
    BoostersContainer->DestroyChildren();
    bool canBeBought = offer && shop::Bank::MayPay(offer->Price());
    PlayButtonTransform->Object().Need<engine::Control>().interactable = canBeBought;
    if (!offer) {
        return;
    }
    OfferRow::Show(*BoostersContainer, *offer);
    bool hasPrice = !fueMode && offer->Price() != 0;
    std::string price =
        hasPrice ? std::to_string(offer->Price()) : core::Language::Get(FREE, "Common");
    CoinsCount->SetText(price);
    if (CoinsCountAd) {
        CoinsCountAd->SetText(price);
    }
}

// --- opening

void UIOutOfMovesWindow::OpenWindow() {
    UIPopupWindow::OpenWindow();
    HUDController::ShowInventory();
    HUDController::ShowAlice(false);
    adsButtons->ActivateButton();
    FreeButtonTransform->Object().SetActive(IsFree());
}

// --- going on

void UIOutOfMovesWindow::Buy() {
    Give(*PackFor(m_ProductsPack, m_FailNumber));
}

void UIOutOfMovesWindow::FreeButtonAction() {
    ProductsPackWithPrice* offer = PackFor(m_FreeProductsPack, m_FailNumber);
    if (IsWindowVisible() && GameController::HasInstance() && offer) {
        Give(*offer);
    }
}

void UIOutOfMovesWindow::Give(ProductsPackWithPrice& offer) {
    Take(offer);
    match3::Show::Sound(match3::Constants::BUY_ADDITIONAL_MOVES);
    Track(offer, AnalyticsConstants::GS_PRODUCT_ACTION_BUY);
    HUDController::RefreshBoosterButton();
    Continue();
}

void UIOutOfMovesWindow::ButtonAdvertisementAction() {
    ProductsPackWithPrice* offer = PackFor(m_ProductsPack, m_FailNumber);
    if (IsWindowVisible() && GameController::HasInstance() && offer) {
        offer->Use();
        Track(*offer, AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD);
        Continue();
    }
}

void UIOutOfMovesWindow::Track(ProductsPackWithPrice& offer, int productActionId) const {
    if (game::Product* moves = MovesIn(offer)) {
        moves->Track(productActionId, offer.Price());
        match3::EventManager::Notify(&match3::IMovesHandler::BuyMovesDeal, offer.Price(),
                                     moves->Count(), std::to_string(productActionId));
    }
}

void UIOutOfMovesWindow::Continue() {
    HUDController::HideAlice(false);
    ClosePopupAccepted();
}

void UIOutOfMovesWindow::VisitBank() {
    std::string item = source.buySourceId.key + std::to_string(m_FailNumber + 1);
    StepAside();
    HUDController::HideAlice(false);
    shop::Bank::Visit(source, item, [self = Ref(this)] {
        if (self) {
            self->ShowOffer();
            self->OpenWindow();
        }
    });
}

// --- giving up

void UIOutOfMovesWindow::Exit() {
    HUDController::HideHUD();
    LostAttempt::End(LostAttempt::Left::No);
    ClosePopupDenied();
    if (GameController::HasInstance()) {
        match3::SetDynamicPassrate(match3::SessionAssistant::Level().key,
                                   match3::SessionAssistant::Level().type, false);
    }
    if (LostAttempt::OfferAnother()) {
        OfferHelp();
    }
}

// After several defeats in a row, a booster for the next attempt.
void UIOutOfMovesWindow::OfferHelp() {
    ui::UIBaseWindow* popup = ui::UIMainController::FindWindow(core::UIConstants::WINDOW_NOOB_HELP);
    if (auto* help = popup ? popup->Object().Get<UINoobHelpWindow>() : nullptr) {
        help->OfferAfterDefeat();
    }
}

}  // namespace levelscreen
