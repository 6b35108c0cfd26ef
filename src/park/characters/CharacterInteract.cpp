#include "engine/scene/SceneObject.h"
#include "park/characters/MainCharacterAI.h"
#include "park/touch/BaseInteractableGameobject.h"

namespace park {

// Somebody who notices when he is touched.
class CharacterInteract : public InteractableObject3D {
    REFLECTED(InteractableObject3D)

    engine::Ref<MainCharacterAI> targetCharacter;  // unless told, the one of his object

    void WhenCreated() override {
        if (!targetCharacter) {
            targetCharacter = Object().Get<MainCharacterAI>();
        }
    }
    void OnClick(const engine::Pointer& pointer) override {
        InteractableObject3D::OnClick(pointer);
        if (targetCharacter) {
            targetCharacter->StartClickAction();
        }
    }
};

FIELDS(CharacterInteract, targetCharacter)

}  // namespace park
