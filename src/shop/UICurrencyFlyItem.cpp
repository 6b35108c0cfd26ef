#include "shop/UICurrencyFlyItem.h"

#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "game/Purse.h"

namespace shop {

FIELDS(UICurrencyFlyItem, type, flyAnimation, textFormat)

void UICurrencyFlyItem::WhenStarted() {
    if (game::Purse* purse = game::Purse::Instance()) {
        purse->OnCurrencyChanged.Add(this, &UICurrencyFlyItem::OnCurrencyChanged);
    }
}

void UICurrencyFlyItem::WhenDestroyed() {
    flyAnimation.OnDestroy();
}

void UICurrencyFlyItem::OnCurrencyChanged(core::SoftCurrencyType changed,
                                          core::ValueChangedArgs<int> change) {
    if (changed != type || change.New <= change.Old) {
        return;
    }
    gain += change.New - change.Old;
    flyAnimation.Send("", engine::IfAlive(this, &UICurrencyFlyItem::OnGainShown),
                      [this] { return engine::Format(textFormat, gain); });
}

}  // namespace shop
