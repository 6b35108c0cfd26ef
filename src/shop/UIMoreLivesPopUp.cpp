#include "shop/UIMoreLivesPopUp.h"

#include <algorithm>

#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/IfAlive.h"
#include "engine/canvas/Control.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "settings/GameSettings.h"

namespace shop {

using analytics::AnalyticsConstants;
using core::PopupCallbackType;

FIELDS(UIMoreLivesPopUp, _buyButton, _timerDescriptionText, _timerUpdater, _timerText, _coinsText,
       source)
METHODS(UIMoreLivesPopUp, BuyMoreButtonAction, CloseByButton)

void UIMoreLivesPopUp::OpenWindow() {
    UIPopupWindow::OpenWindow();
    _heartPrice = core::Settings::Get<settings::GameSettings>().oneHeartPrice;
    _coinsText->SetText(std::to_string(_heartPrice));
    _buyButton->SetActive(true);
    _buyButton->Need<engine::Control>().interactable = Bank::MayPay(_heartPrice);
    if (game::Lives* lives = game::Lives::Instance()) {
        lives->HeartsChanged.Remove(this, &UIMoreLivesPopUp::OnHeartsChanged);
        lives->HeartsChanged.Add(this, &UIMoreLivesPopUp::OnHeartsChanged);
        OnHeartsChanged({});
    }
}

void UIMoreLivesPopUp::CloseWindow() {
    if (game::Lives* lives = game::Lives::Instance()) {
        lives->HeartsChanged.Remove(this, &UIMoreLivesPopUp::OnHeartsChanged);
    }
    UIPopupWindow::CloseWindow();
}

// Who has them all needs no offer. Nothing was bought: the level that has asked for lives doesn't
// begin by itself, perhaps hours later.
void UIMoreLivesPopUp::OnHeartsChanged(const core::ValueChangedArgs<int>&) {
    bool isFull = game::Lives::Instance()->IsHeartsLimitReached();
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
    return core::DateTimeUtils::GetClockText(game::Lives::Instance()->GetHeartRecoveryTimeLeft());
}

// --- buying

void UIMoreLivesPopUp::BuyMoreButtonAction() {
    game::Lives* lives = game::Lives::Instance();
    if (!IsWindowVisible() || !lives) {
        return;
    }
    if (game::Purse::Instance()->TrySpendCoins(_heartPrice)) {
        lives->HeartsChanged.Remove(this, &UIMoreLivesPopUp::OnHeartsChanged);
        lives->RefillHearts();
        ReportPurchase();
        return ClosePopupAccepted();
    }
    StepAside();
    Bank::Visit(source, source.buySourceId.key,
                engine::IfAlive(this, &UIMoreLivesPopUp::OpenWindow));
}

void UIMoreLivesPopUp::ReportPurchase() const {
    using game::DTOProduct;
    const AnalyticsConstants::Product lives{AnalyticsConstants::GS_PRODUCT_LIVES_ID,
                                            AnalyticsConstants::GS_PRODUCT_LIVES};
    DTOProduct::Coins(_heartPrice)
        .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
        .For(lives.second, source.buySourceId.key)
        .Report(game::Moved::Spent);
    DTOProduct::Of(lives, 1, game::Lives::Instance()->GetHearts())
        .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
        .Costing(_heartPrice)
        .Report(game::Moved::Bought);
}

}  // namespace shop
