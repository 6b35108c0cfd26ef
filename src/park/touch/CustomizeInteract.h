#pragma once

#include "park/touch/BaseInteractableGameobject.h"

namespace park {

// One that can be changed by holding a finger on it: an arrow fills up, then it begins.
class CustomizeInteract : public InteractableObject3D {
    REFLECTED(InteractableObject3D)
    engine::Ref<engine::SceneObject> arrowIconAttachPoint;  // where the arrow stands

    virtual void StartCustomize() {}

    void OnPress(const engine::Pointer& pointer, float pressDuration) override;
    void OnBreakPress(const engine::Pointer& pointer) override;

private:
    void ShowArrow();
    void HideArrow();

    bool isDone = false;  // nothing more comes of this press
    bool showsArrow = false;
};

}  // namespace park
