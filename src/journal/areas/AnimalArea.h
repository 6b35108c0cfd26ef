#pragma once

#include <string>

#include "journal/areas/AnimalAreaController.h"
#include "park/touch/BaseInteractableGameobject.h"

namespace journal {

// The sign at an area of animals in the park. It comes when the area is open, and a tap shows what
// they wish for.
class AnimalArea : public park::InteractableObject3D {
    REFLECTED(park::InteractableObject3D)

    std::string key;
    engine::Ref<engine::SceneObject> look;
    engine::Ref<AnimalAreaData> data;

    void OnClick(const engine::Pointer& pointer) override;
    void EachStep() override;
};

}  // namespace journal
