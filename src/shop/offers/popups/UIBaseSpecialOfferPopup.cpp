#include "shop/offers/popups/UIBaseSpecialOfferPopup.h"

#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"
#include "game/products/RewardsList.h"
#include "game/purchases/IAPHistory.h"
#include "shop/bank/UIBankPopup.h"
#include "shop/offers/GameSpecialOffer.h"
#include "shop/offers/SpecialOffersController.h"
#include "ui/screen/IGameScreen.h"
#include "ui/toolkit/IfThere.h"
#include "ui/widgets/UIFlightElement.h"
#include "ui/windows/UIMainController.h"

namespace shop {

FIELDS(UIBaseSpecialOfferPopup, _titleTextElement, _descriptionTextElement, _offerLeftsTextElement,
       _newPriceTextElement, _coinElement, _oldPriceElement, _oldPriceTextElement, _percentRoot,
       _percentTextElement1, textBeforePercent, _timerElement, _timerTextElement, onSoldOut)
METHODS(UIBaseSpecialOfferPopup, OnBuyButtonClick)

ISpecialOffer* UIBaseSpecialOfferPopup::Offer() const {
    auto* offers = SpecialOffersController::Instance();
    return offers ? offers->FindOffer(offerId) : nullptr;
}

int UIBaseSpecialOfferPopup::Priority() const {
    const ISpecialOffer* offer = Offer();
    return offer ? offer->Priority() : 0;
}

void UIBaseSpecialOfferPopup::Init(ISpecialOffer& offer, SpecialOfferSO& look) {
    if (offerId.empty()) {
        SpecialOffersController::OnOffersChanged.Add(this, &UIBaseSpecialOfferPopup::FollowOffer);
        SpecialOffersController::OnSecond.Add(this, &UIBaseSpecialOfferPopup::EachSecond);
    }
    offerId = offer.Id();
    _specialOfferSO = &look;
    UpdateElements();
}

// --- opening and closing

void UIBaseSpecialOfferPopup::OpenWindow(ISpecialOffer& offer, SpecialOfferSO& look) {
    Init(offer, look);
    if (IsWindowVisible()) {
        return;
    }
    if (!Meet(offer.LocationFlags(), SpecialOfferLocation::AnyBank)) {
        _preventQueue ? OpenWindow() : OpenWindowInQueue();
    } else if (auto* bank = ui::Window<UIBankPopup>(); bank && !bank->IsWindowVisible()) {
        bank->OpenPopup({look.buySourceTypeId, look.buySourceId}, look.buySourceId.key, nullptr);
    }
}

// One that had to wait for other windows may find that the player is somewhere else by now.
bool UIBaseSpecialOfferPopup::MayOpen() const {
    return !StandsAlone() || (IsAvailable() && SpecialOffersController::IsPlayerFree());
}

void UIBaseSpecialOfferPopup::OpenWindow() {
    if (!MayOpen()) {
        return HideWindowImmediately();
    }
    UIPopupWindow::OpenWindow();
    if (!StandsAlone()) {
        return;
    }
    if (auto* screen = ui::IGameScreen::Find()) {
        screen->HideHUD();
    }
    SpecialOffersController::Instance()->ReportSpecialOfferWindowStateChange(true);
}

void UIBaseSpecialOfferPopup::OpenInside(ui::UIBaseWindow& owner, engine::SceneObject& layout,
                                         float delay) {
    if (Object().Parent() != &layout) {
        Object().SetParent(&layout, engine::Keep::LocalPlace);
        Object().SetName(nameId);
        owner.AddChildPopup(*this, SetParent::No);
    }
    Object().SetSiblingIndex(static_cast<int>(layout.Children().size()));
    if (!IsWindowVisible()) {
        if (windowAnimation) {
            windowAnimation->SetDelay(delay);
        }
        OpenWindow();
        BeginTime();
    }
}

// One that came by itself was counted then.
void UIBaseSpecialOfferPopup::BeginTime() {
    auto* offer = dynamic_cast<SpecialOffer*>(Offer());
    if (offer && offer->IsTimedOffer() &&
        !game::IAPHistory::Saved().IsOfferViewed(offer->Id(), offer->OfferVersion)) {
        SpecialOffersController::Instance()->CountView(*offer);
    }
}

void UIBaseSpecialOfferPopup::CloseWindow() {
    const bool wasOpen = IsWindowVisible();
    UIPopupWindow::CloseWindow();
    if (!StandsAlone() || !wasOpen) {
        return;
    }
    if (auto* forCoins = dynamic_cast<GameSpecialOffer*>(Offer());
        forCoins && !forCoins->IsGift()) {
        forCoins->End();
    }
    auto* screen = ui::IGameScreen::Find();
    if (screen && SpecialOffersController::IsPlayerFree()) {
        screen->ShowDefaultPanel();
    }
    SpecialOffersController::Instance()->ReportSpecialOfferWindowStateChange(false);
}

// --- buying

// Not while it opens or closes: two taps buy it once.
void UIBaseSpecialOfferPopup::OnBuyButtonClick() {
    ISpecialOffer* offer = Offer();
    if (!offer || !IsWindowCompletelyOpen() || !IsAvailable()) {
        return;
    }
    const bool wasSoldOut = offer->IsSoldOut();
    offer->Use();
    auto* forCoins = dynamic_cast<GameSpecialOffer*>(Offer());
    if (forCoins && !wasSoldOut && forCoins->IsSoldOut()) {
        LetRewardsFly();
    }
}

// What costs no money has no window of thanks: it is the player's, and flies to its counters.
void UIBaseSpecialOfferPopup::LetRewardsFly() {
    for (ui::UIFlightElement* reward : Object().FindAll<ui::UIFlightElement>()) {
        reward->Send(nullptr);
    }
}

// --- what it shows

bool UIBaseSpecialOfferPopup::IsAvailable() const {
    ISpecialOffer* offer = Offer();
    return offer && !offer->IsSoldOut() && offer->IsAvailableOnLocation(offer->LocationFlags());
}

void UIBaseSpecialOfferPopup::FollowOffer() {
    if (IsWindowVisible()) {
        UpdateElements();
    }
}

void UIBaseSpecialOfferPopup::UpdateElements() {
    ISpecialOffer* offer = Offer();
    if (offer && IsAvailable()) {
        return Show(*offer);
    }
    if (offer && offer->IsSoldOut()) {
        onSoldOut();
    }
    ClosePopupAccepted();
}

int UIBaseSpecialOfferPopup::CoinsOf(ISpecialOffer& offer) {
    const game::Product* coins = game::RewardsList::GetCoinsReward(offer.ProductsPack());
    return coins ? coins->Count() : 0;
}

void UIBaseSpecialOfferPopup::Show(ISpecialOffer& offer) {
    ui::SetTextIfThere(_titleTextElement, Look().GetLocalizedTitleText());
    ui::SetTextIfThere(_descriptionTextElement, Look().GetLocalizedDescriptionText());
    ui::SetTextIfThere(_offerLeftsTextElement, Look().GetLocalizedLimitedText(offer));
    ShowPrices(offer);
    ui::SetActiveIfThere(_timerElement, offer.IsTimedOffer());
    EachSecond();
}

static std::string PriceOf(const ISpecialOffer& offer) {
    return offer.IsGift() ? core::Language::Get("FUEaddStepsFree", "Common")
                          : offer.GetLocalizedNewPriceText();
}

void UIBaseSpecialOfferPopup::ShowPrices(const ISpecialOffer& offer) {
    const bool saves = offer.Percent() > 0;
    const bool isForCoins = !offer.IsGift() && !dynamic_cast<const ISpecialOfferProduct*>(&offer);
    ui::SetTextIfThere(_newPriceTextElement, PriceOf(offer));
    ui::SetActiveIfThere(_coinElement, isForCoins);
    ui::SetTextIfThere(_oldPriceTextElement, offer.GetLocalizedOldPriceText());
    ui::SetActiveIfThere(_oldPriceElement, saves);
    ui::SetActiveIfThere(_percentRoot, saves);
    ui::SetTextIfThere(_percentTextElement1,
                       engine::Format("{0}{1}%", textBeforePercent, offer.Percent()));
}

void UIBaseSpecialOfferPopup::EachSecond() {
    ISpecialOffer* offer = _timerTextElement ? Offer() : nullptr;
    if (offer && offer->IsTimedOffer()) {
        UpdateTimerText(*offer);
    }
}

void UIBaseSpecialOfferPopup::UpdateTimerText(ISpecialOffer& offer) {
    _timerTextElement->SetText(core::DateTimeUtils::GetFormattedString(
        "{0:D2}:{1:D2}:{2:D2}", std::max(offer.GetSecondsLeft(), 0)));
}

}  // namespace shop
