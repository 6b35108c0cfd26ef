/*
 * Shows the picture of a booster, made anew under the layout whenever the type is set.
 */
#include "match3/hud/UIBonusBomb.h"

#include "core/game/GameController.h"

namespace match3 {

FIELDS(UIBonusBomb, layout, icon, boosterType)

void UIBonusBomb::SetBoosterType(match3::BoosterType type) {
    boosterType = type;
    OnBoosterTypeSet();
}

void UIBonusBomb::OnBoosterTypeSet() {
    const BoosterItem* item =
        core::GameController::Instance()->BoostersSettings->GetBoosterItem(boosterType);
    engine::Template* file = item ? item->prefabAsset.GetSource() : nullptr;
    if (!file) {
        return;
    }
    // The old picture goes only once there is a template for the new one; a booster without one
    // leaves it in place.
    if (icon) {
        icon->Destroy();
    }
    icon = &file->Make(layout);
    icon->SetScale({1, 1, 1});
    icon->SetPosition({});
}

}  // namespace match3
