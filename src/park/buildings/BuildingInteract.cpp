/*
 * Turns touches on a building into what follows from them. A click starts the particles, the
 * animation, the building's own answer and the modifier in this order, passing over those that are
 * not set, and calls OnTapped last. A press goes on to the base class only if the building can be
 * customized, and StartCustomize hands over to the building object.
 */
#include "park/buildings/BuildingInteract.h"

#include "engine/motion/Particles.h"

namespace park {

FIELDS(BuildingInteract, targetBuilding, buildingAnimation, modifier, goEffect, particlesAnchor,
       particlesRotation)

void BuildingInteract::WhenCreated() {
    // A modifier set in the fields wins over one found on the same object.
    if (!modifier) {
        modifier = Object().Get<BaseBuildingInteractModifier>();
    }
}

void BuildingInteract::OnClick(const engine::Pointer&) {
    // Quick taps do not pile up clones: a new one is made only when the last routine has ended.
    if (goEffect && !effect.IsRunning()) {
        effect = CreateEffect().Start();
    }
    if (buildingAnimation) {
        buildingAnimation->AnimateClick();
    }
    if (targetBuilding) {
        targetBuilding->OnBuildingClick();
    }
    if (modifier) {
        modifier->StartInteract();
    }
    OnTapped();
}

void BuildingInteract::OnPress(const engine::Pointer& pointer, float pressDuration) {
    Building* building = targetBuilding ? targetBuilding->Parent() : nullptr;
    if (building && building->IsCustomizable()) {
        CustomizeInteract::OnPress(pointer, pressDuration);
    }
}

void BuildingInteract::StartCustomize() {
    if (targetBuilding) {
        targetBuilding->OnBuildingPress();
    }
}

engine::Routine BuildingInteract::CreateEffect() {
    engine::Ref<engine::SceneObject> clone = &goEffect->Make(&Object());
    clone->SetPosition(particlesAnchor);
    clone->SetAngles(particlesRotation);
    // Waits as long as the longest-lived particle, so that none is cut off when the clone goes.
    co_await engine::Seconds(clone->Need<engine::Particles>().LongestLife());
    clone->Destroy();
}

// Also calls out.
class EventBuildingInteract : public BuildingInteract {
    REFLECTED(BuildingInteract)
    engine::Event<> m_event;

    void OnClick(const engine::Pointer& pointer) override {
        // The base goes first, so listeners of m_event are called after those of OnTapped.
        BuildingInteract::OnClick(pointer);
        m_event();
    }
};

FIELDS(EventBuildingInteract, m_event)

}  // namespace park
