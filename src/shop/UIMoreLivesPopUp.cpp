#include "shop/UIMoreLivesPopUp.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOProduct.h"
#include "core/util/DateTimeUtils.h"
#include "engine/canvas/Control.h"
#include "game/GameController.h"

namespace shop {

using analytics::AnalyticsConstants;
using game::GameController;
using ui::PopupCallbackType;

FIELDS(UIMoreLivesPopUp, _buyButton, _timerDescriptionText, _timerUpdater, _timerText, _coinsText,
       source)
METHODS(UIMoreLivesPopUp, BuyMoreButtonAction, CloseByButton)

void UIMoreLivesPopUp::OpenPopup(ui::PopupCallback callback, Queue queue) {
    opener = callback;
    UIPopupWindow::OpenPopup(std::move(callback), queue);
}

void UIMoreLivesPopUp::OpenWindow() {
    UIPopupWindow::OpenWindow();
    _heartPrice = game::ResourceManager::GetGameSettings().oneHeartPrice;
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
    opener = nullptr;
    if (GameController* game = GameController::Instance()) {
        game->HeartsChanged.Remove(this, &UIMoreLivesPopUp::OnHeartsChanged);
    }
    UIPopupWindow::CloseWindow();
}

// Who has them all needs no offer: whoever opened this may go on.
void UIMoreLivesPopUp::OnHeartsChanged(const core::ValueChangedArgs<int>&) {
    bool isFull = GameController::Instance()->IsHeartsLimitReached();
    _timerText->Object().SetActive(!isFull);
    _timerDescriptionText->SetActive(!isFull);
    if (isFull) {
        _timerUpdater->StopUpdater();
        _buyButton->SetActive(false);
        return ClosePopupAccepted();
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
    ui::PopupCallback waiting = opener;
    CloseWindow();
    Bank::Visit(source, source.buySourceId.key, [self = engine::Ref(this), waiting] {
        if (self) {
            self->OpenPopup(waiting, Queue::No);
        }
    });
}

void UIMoreLivesPopUp::ReportPurchase() const {
    using analytics::AnalyticsController;
    using analytics::IProductHandler;
    GameController& game = *GameController::Instance();
    AnalyticsController::Call(
        &IProductHandler::ProductMovements,
        {.productId = AnalyticsConstants::GS_PRODUCT_GOLD_ID,
         .productName = AnalyticsConstants::GS_PRODUCT_GOLD,
         .product_action_id = AnalyticsConstants::GS_PRODUCT_ACITON_SPEND,
         .movement_source_type_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
         .movement_source_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION,
         .amount = _heartPrice,
         .priceCoins = _heartPrice,
         .product_balance = game.GetCoins(),
         .triggerId = AnalyticsConstants::GS_PRODUCT_LIVES,
         .triggerSourceId = source.buySourceId.key,
         .action = AnalyticsConstants::ProductMovementAction::Spend});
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
