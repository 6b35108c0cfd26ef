/*
 * Keeps the icons in step with the controller's offers. At each change all icons are hidden, then
 * those of the current offers are shown again or made, so an icon whose offer has gone stays
 * hidden and can return with the same id.
 */
#include "shop/offers/icons/UISaleNotificationContainer.h"

#include "shop/offers/SpecialOfferSO.h"
#include "shop/offers/SpecialOffersController.h"

namespace shop {

FIELDS(UISaleNotificationContainer)

void UISaleNotificationContainer::WhenStarted() {
    SpecialOffersController::OnOffersChanged.Add(this, &UISaleNotificationContainer::ShowAll);
    // Offers may have been there before this began to listen, so it looks once by itself.
    ShowAll();
}

void UISaleNotificationContainer::ShowAll() {
    HideNotification();
    if (auto* offers = SpecialOffersController::Instance()) {
        for (SpecialOffer* offer : offers->GetOffersWithIcons()) {
            ShowNotification(*offer);
        }
    }
}

void UISaleNotificationContainer::HideNotification() {
    Foreach([](UISaleNotificationElement& icon) { icon.Object().SetActive(false); });
}

void UISaleNotificationContainer::ShowNotification(SpecialOffer& offer) {
    if (UISaleNotificationElement* icon = GetByOrigin(offer)) {
        icon->Object().SetActive(true);
        icon->SetOrigin(&offer);  // which may have come anew
    } else {
        Add(offer);
    }
}

// The newest comes first.
UISaleNotificationElement* UISaleNotificationContainer::Add(SpecialOffer& offer) {
    UISaleNotificationElement* icon = UIContainer::Add(offer);
    if (icon) {
        // Only a new icon moves to the front: if a and then b are added, b stands before a. One
        // that is shown again keeps its place.
        icon->Object().SetSiblingIndex(0);
    }
    return icon;
}

UISaleNotificationElement* UISaleNotificationContainer::GetInstance(SpecialOffer& offer) {
    const UISaleNotificationElement* look =
        SpecialOfferSO::Find(offer.AssetName)->GetNotificationElementPrefab();
    // A template without an icon gives null, which is why Add checks before it moves anything.
    if (!look) {
        return nullptr;
    }
    engine::SceneObject& made = engine::World::Current().Clone(look->Object());
    made.SetName(offer.Id());
    return made.Get<UISaleNotificationElement>();
}

}  // namespace shop
