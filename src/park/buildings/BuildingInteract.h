#pragma once

#include "engine/scene/Template.h"
#include "park/buildings/BaseBuildingInteractModifier.h"
#include "park/buildings/BuildingAnimation.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/touch/CustomizeInteract.h"

namespace park {

// A building that is touched. A tap makes it duck, and ends the quest that it waits for; a long
// press lets the player choose another look.
class BuildingInteract : public CustomizeInteract {
    REFLECTED(CustomizeInteract)

    engine::Ref<BuildingGameObject> targetBuilding;
    engine::Ref<BuildingAnimation> buildingAnimation;
    engine::Ref<BaseBuildingInteractModifier> modifier;  // what else comes of a tap; its own
    engine::Ref<engine::Template> goEffect;              // particles
    engine::Vec3 particlesAnchor;                        // where, from its feet
    engine::Vec3 particlesRotation;

    void WhenCreated() override;
    engine::Event<> OnTapped;

    void OnClick(const engine::Pointer& pointer) override;
    void OnPress(const engine::Pointer& pointer, float pressDuration) override;
    void StartCustomize() override;

private:
    engine::Routine CreateEffect();

    engine::RoutineHandle effect;  // while it runs there is no other
};

}  // namespace park
