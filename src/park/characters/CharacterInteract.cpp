/*
 * Passes touches on a character to two receivers. A press and its release also go to the nearest
 * customizable house under the finger, while a click goes to the character's own AI. The house is
 * looked up once, at the press, and remembered in behind until the next press.
 */
#include "engine/draw/Camera.h"
#include "engine/input/TouchTarget.h"
#include "engine/scene/World.h"
#include "park/characters/MainCharacterAI.h"
#include "park/touch/CustomizeInteract.h"

namespace park {

// The house in whose way somebody stands, or null.
static CustomizeInteract* FindHouseAt(engine::Vec2 screenPlace) {
    const engine::Ray ray{engine::Vec3(engine::Camera::Main()->ToWorld(screenPlace))};
    CustomizeInteract* found = nullptr;
    float nearest = 0;
    for (auto* house : engine::World::Current().All<CustomizeInteract>()) {
        const auto* box = house->TakesPart() ? house->Object().Get<engine::TouchTarget>() : nullptr;
        const auto touched = box ? box->Touch(ray) : engine::TouchTarget::Touched();
        // The first hit is taken whatever its distance, later ones just when they are strictly
        // nearer. With distances 5, 3 and 4 the second house wins, and of two equal ones the first
        // stays.
        if (touched.object && (!found || touched.distance < nearest)) {
            found = house;
            nearest = touched.distance;
        }
    }
    return found;
}

// Somebody who notices when he is touched. A finger that stays means the house behind him.
class CharacterInteract : public InteractableObject3D {
    REFLECTED(InteractableObject3D)

    engine::Ref<MainCharacterAI> targetCharacter;  // unless told, the one of his object

    void WhenCreated() override {
        if (!targetCharacter) {
            targetCharacter = Object().Get<MainCharacterAI>();
        }
    }
    void WhenPressed(const engine::Pointer& pointer) override {
        InteractableObject3D::WhenPressed(pointer);
        behind = FindHouseAt(pointer.place);
        if (behind) {
            behind->WhenPressed(pointer);
        }
    }
    void WhenReleased(const engine::Pointer& pointer) override {
        InteractableObject3D::WhenReleased(pointer);
        // The release goes to the house that got the press, even if the finger has moved off it
        // since, so that each press it was told of can end.
        if (behind) {
            behind->WhenReleased(pointer);
        }
    }
    void OnClick(const engine::Pointer& pointer) override {
        InteractableObject3D::OnClick(pointer);
        if (targetCharacter) {
            targetCharacter->StartClickAction();
        }
    }

private:
    engine::Ref<CustomizeInteract> behind;
};

FIELDS(CharacterInteract, targetCharacter)

}  // namespace park
