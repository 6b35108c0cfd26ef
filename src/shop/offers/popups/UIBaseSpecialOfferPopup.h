#pragma once

#include <string>

#include "core/localization/Language.h"
#include "engine/canvas/Label.h"
#include "shop/offers/SpecialOfferSO.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

// Shows a special offer: a window by itself, or a pack inside the bank or inside another offer,
// which has `_preventQueue`. Each offer has one of its own, made by its template:
//
//     if (UIBaseSpecialOfferPopup* popup = look->GetSpecialOfferPopup(offer)) ...
//
// It follows the offer by itself: its time, its end, another language. All its elements but those
// that a class names otherwise may be left out.
class UIBaseSpecialOfferPopup : public ui::UIPopupWindow, public core::ILocalize {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Label> _titleTextElement;
    engine::Ref<engine::Label> _descriptionTextElement;
    engine::Ref<engine::Label> _offerLeftsTextElement;  // how often it can still be had
    engine::Ref<engine::Label> _newPriceTextElement;    // as the store writes it
    engine::Ref<engine::SceneObject> _coinElement;      // beside it when it is one in coins
    engine::Ref<engine::SceneObject> _oldPriceElement;
    engine::Ref<engine::Label> _oldPriceTextElement;
    engine::Ref<engine::SceneObject> _percentRoot;  // only there when something is saved
    engine::Ref<engine::Label> _percentTextElement1;
    std::string textBeforePercent;
    engine::Ref<engine::SceneObject> _timerElement;  // only there when the offer ends
    engine::Ref<engine::Label> _timerTextElement;
    engine::Event<> onSoldOut;

    // The offers come anew now and then, so this is asked for each time. Null: it is gone.
    ISpecialOffer* Offer() const;
    SpecialOfferSO& Look() const { return *_specialOfferSO; }
    int Priority() const;

    virtual void Init(ISpecialOffer& offer, SpecialOfferSO& look);
    // By itself, or with the bank around it.
    virtual void OpenWindow(ISpecialOffer& offer, SpecialOfferSO& look);
    void OpenWindow() override;
    // As a pack, behind those that lie in the layout already.
    void OpenInside(ui::UIBaseWindow& owner, engine::SceneObject& layout, float delay);
    void CloseWindow() override;
    using UIPopupWindow::CloseWindow;

    virtual void OnBuyButtonClick();

    // Closes it when the offer can't be had any more.
    virtual void UpdateElements();
    void OnLanguageSwitch() override { UpdateElements(); }

protected:
    virtual void Show(ISpecialOffer& offer);
    virtual void UpdateTimerText(ISpecialOffer& offer);
    bool IsAvailable() const;

    static int CoinsOf(ISpecialOffer& offer);

private:
    void FollowOffer();
    void EachSecond();
    void ShowPrices(const ISpecialOffer& offer);
    void LetRewardsFly();
    void BeginTime();
    bool MayOpen() const;
    // Neither a pack, nor opened by its name without an offer.
    bool StandsAlone() const { return !_preventQueue && !offerId.empty(); }

    std::string offerId;
    engine::Ref<SpecialOfferSO> _specialOfferSO;
};

}  // namespace shop
