#include "shop/UICurrencyItem.h"

#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "settings/CurrencySettings.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"

namespace shop {

using core::SoftCurrencyType;
using ui::UIMainController;

FIELDS(UICurrencyItem, type, text, currencyButton, currencyImage, rewardedAnimation)

void UICurrencyItem::SetText(const std::string& newText) {
    ui::SetTextIfThere(text, newText);
}

void UICurrencyItem::SetImage(SoftCurrencyType currency) {
    auto* settings = core::Settings::Find<settings::CurrencySettings>();
    std::string picture = settings ? settings->FindSprite(currency) : "";
    if (!picture.empty()) {
        currencyImage->picture = picture;
    }
}

void UICurrencyItem::SetType(SoftCurrencyType currency) {
    type = currency;
    SetImage(currency);
}

void UICurrencyItem::SetButtonAction(std::function<void()> action) {
    if (currencyButton) {
        currencyButton->clicked.Clear();
        currencyButton->clicked.Add(this, std::move(action));
    }
}

// --- a point of the screen

const std::string& UICurrencyItem::Id() const {
    id = engine::NameOf(type);
    return id;
}

void UICurrencyItem::WhenCreated() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->anchorController.OnAnchorRemoved.Add(this, &UICurrencyItem::OnAnchorRemoved);
    }
}

void UICurrencyItem::WhenEnabled() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->anchorController.AddAnchor(this);
    }
}

void UICurrencyItem::WhenDisabled() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->anchorController.RemoveAnchor(this);
    }
}

void UICurrencyItem::WhenDestroyed() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->anchorController.OnAnchorRemoved.Remove(this, &UICurrencyItem::OnAnchorRemoved);
    }
}

// As long as one counter of a currency is there, rewards have somewhere to fly.
void UICurrencyItem::OnAnchorRemoved(ui::IAnchor& anchor) {
    if (&anchor != this && anchor.Id() == Id() && TakesPart()) {
        WhenEnabled();
    }
}

}  // namespace shop
