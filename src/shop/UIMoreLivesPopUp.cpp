#include "shop/UIMoreLivesPopUp.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "core/util/DateTimeUtils.h"
#include "engine/base/IfAlive.h"
#include "engine/canvas/Control.h"
#include "game/GameController.h"
#include "game/products/DTOProduct.h"

namespace shop {

using analytics::AnalyticsConstants;
using core::PopupCallbackType;
using game::GameController;

FIELDS(UIMoreLivesPopUp, _buyButton, _timerDescriptionText, _timerUpdater, _timerText, _coinsText,
       source)
METHODS(UIMoreLivesPopUp, BuyMoreButtonAction, CloseByButton)

void UIMoreLivesPopUp::OpenWindow() {
    UIPopupWindow::OpenWindow();
    _heartPrice = settings::ResourceManager::GetGameSettings().oneHeartPrice;
    _coinsText->SetText(std::to_string(_heartPrice));
    _buyButton->SetActive(true);
    _buyButton->Get<engine::Control>()->interactable = Bank::MayPay(_heartPrice);
    if (GameController* game = GameController::Instance()) {
        game->HeartsChanged.Remove(this, &UIMoreLivesPopUp::OnHeartsChanged);
        game->HeartsChanged.Add(this, &UIMoreLivesPopUp::OnHeartsChanged);
        OnHeartsChanged({});
    }
}

void UIMoreLivesPopUp::CloseWindow() {
    if (GameController* game = GameController::Instance()) {
        game->HeartsChanged.Remove(this, &UIMoreLivesPopUp::OnHeartsChanged);
    }
    UIPopupWindow::CloseWindow();
}

// Who has them all needs no offer. Nothing was bought: the level that has asked for lives doesn't
// begin by itself, perhaps hours later.
void UIMoreLivesPopUp::OnHeartsChanged(const core::ValueChangedArgs<int>&) {
    bool isFull = GameController::Instance()->IsHeartsLimitReached();
    _timerText->Object().SetActive(!isFull);
    _timerDescriptionText->SetActive(!isFull);
    if (isFull) {
        _timerUpdater->StopUpdater();
        _buyButton->SetActive(false);
        return CloseWindow();
    }
    _timerUpdater->StartUpdater(
        [self = engine::Ref(this)] {
            if (self) {
                self->_timerText->SetText(GetHeartRecoveryTimeLeftString());
            }
        },
        1);
}

std::string UIMoreLivesPopUp::GetHeartRecoveryTimeLeftString() {
    return core::DateTimeUtils::GetClockText(
        GameController::Instance()->GetHeartRecoveryTimeLeft());
}

// --- buying

void UIMoreLivesPopUp::BuyMoreButtonAction() {
    GameController* game = GameController::Instance();
    if (!IsWindowVisible() || !game) {
        return;
    }
    if (game->TrySpendCoins(_heartPrice)) {
        game->HeartsChanged.Remove(this, &UIMoreLivesPopUp::OnHeartsChanged);
        game->RefillHearts();
        ReportPurchase();
        return ClosePopupAccepted();
    }
    StepAside();
    Bank::Visit(source, source.buySourceId.key,
                engine::IfAlive(this, &UIMoreLivesPopUp::OpenWindow));
}

void UIMoreLivesPopUp::ReportPurchase() const {
    using analytics::AnalyticsController;
    using analytics::IProductHandler;
    GameController& game = *GameController::Instance();
    game::DTOProduct paid = game::DTOProduct::CoinsSpent(_heartPrice);
    paid.movement_source_type_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION;
    paid.movement_source_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION;
    paid.triggerId = AnalyticsConstants::GS_PRODUCT_LIVES;
    paid.triggerSourceId = source.buySourceId.key;
    AnalyticsController::Call(&IProductHandler::ProductMovements, paid);
    AnalyticsController::Call(
        &IProductHandler::ProductMovements,
        {.productId = AnalyticsConstants::GS_PRODUCT_LIVES_ID,
         .productName = AnalyticsConstants::GS_PRODUCT_LIVES,
         .product_action_id = AnalyticsConstants::GS_PRODUCT_ACTION_BUY,
         .movement_source_type_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
         .movement_source_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION,
         .amount = 1,
         .priceCoins = _heartPrice,
         .product_balance = game.GetHearts(),
         .action = AnalyticsConstants::ProductMovementAction::Received});
}

}  // namespace shop
