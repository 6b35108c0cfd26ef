#pragma once

#include "engine/scene/SceneObject.h"
#include "match3/boosters/BoosterType.h"

namespace match3 {

// The picture of a booster that was chosen before the level.
class UIBonusBomb : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> layout;  // above the picture
    engine::Ref<engine::SceneObject> icon;

    match3::BoosterType BoosterType() const { return boosterType; }
    void SetBoosterType(match3::BoosterType type);

private:
    void OnBoosterTypeSet();

    match3::BoosterType boosterType = match3::BoosterType::Lightning;
};

}  // namespace match3
