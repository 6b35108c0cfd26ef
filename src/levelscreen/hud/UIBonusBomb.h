#pragma once

#include "core/types/BoosterType.h"
#include "engine/scene/SceneObject.h"

namespace levelscreen {

// The picture of a booster that was chosen before the level.
class UIBonusBomb : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> layout;  // above the picture
    engine::Ref<engine::SceneObject> icon;

    core::BoosterType BoosterType() const { return boosterType; }
    void SetBoosterType(core::BoosterType type);

private:
    void OnBoosterTypeSet();

    core::BoosterType boosterType = core::BoosterType::Lightning;
};

}  // namespace levelscreen
