#pragma once

#include "shop/offers/icons/UISaleNotificationElement.h"
#include "ui/toolkit/UIContainer.h"

namespace shop {

// The icons of the offers on the park's screen. Each has its own look, which its template names.
class UISaleNotificationContainer
    : public ui::UIContainer<UISaleNotificationElement, SpecialOffer, std::string> {
    REFLECTED(ui::UIContainer<UISaleNotificationElement, SpecialOffer, std::string>)

    std::string GetKey(const SpecialOffer& offer) const override { return offer.Id(); }
    UISaleNotificationElement* Add(SpecialOffer& offer) override;
    UISaleNotificationElement* GetInstance(SpecialOffer& offer) override;

    void ShowNotification(SpecialOffer& offer);
    void HideNotification();

    void WhenStarted() override;

private:
    void ShowAll();
};

}  // namespace shop
