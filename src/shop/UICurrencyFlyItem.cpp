#include "shop/UICurrencyFlyItem.h"

#include "engine/base/Format.h"
#include "game/GameController.h"

namespace shop {

using game::GameController;

FIELDS(UICurrencyFlyItem, type, flyAnimation, textFormat)

void UICurrencyFlyItem::WhenStarted() {
    if (GameController* game = GameController::Instance()) {
        game->OnCurrencyChanged.Add(this, &UICurrencyFlyItem::OnCurrencyChanged);
    }
}

void UICurrencyFlyItem::WhenDestroyed() {
    flyAnimation.OnDestroy();
}

void UICurrencyFlyItem::OnCurrencyChanged(core::SoftCurrencyType changed,
                                          core::ValueChangedArgs<int> change) {
    if (changed == type && change.New > change.Old) {
        flyAnimation.Send(engine::Format(textFormat, change.New - change.Old), nullptr);
    }
}

}  // namespace shop
