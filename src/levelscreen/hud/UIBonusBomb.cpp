/*
 * Shows a booster's picture by making its prefab under the layout, in place of the one before.
 */
#include "levelscreen/hud/UIBonusBomb.h"

#include "game/Boosters.h"
#include "game/settings/BoostersSettings.h"

namespace levelscreen {

FIELDS(UIBonusBomb, layout, icon, boosterType)

void UIBonusBomb::SetBoosterType(core::BoosterType type) {
    boosterType = type;
    OnBoosterTypeSet();
}

void UIBonusBomb::OnBoosterTypeSet() {
    const game::BoosterItem* item =
        game::Boosters::Instance()->BoostersSettings->GetBoosterItem(boosterType);
    engine::Template* file = item ? item->prefabAsset.GetSource() : nullptr;
    // Without an item or prefab the old picture stays, though the type has already changed.
    if (!file) {
        return;
    }
    if (icon) {
        icon->Destroy();
    }
    icon = &file->Make(layout);
    // Scale and place are set to neutral, so the layout alone decides them.
    icon->SetScale({1, 1, 1});
    icon->SetPosition({});
}

}  // namespace levelscreen
