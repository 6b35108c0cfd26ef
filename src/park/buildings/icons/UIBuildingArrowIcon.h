#pragma once

#include "park/touch/CustomizeInteract.h"
#include "ui/widgets/UIMapAttachedElement.h"

namespace park {

// Fills up, stage by stage, over what a finger is held on.
class UIBuildingArrowIcon : public ui::UIMapAttachedElement {
    REFLECTED(ui::UIMapAttachedElement)

    engine::Refs<engine::SceneObject> _images;  // its stages
    float _stageDuaration = 0.1f;               // seconds

    void AttachToBuildingInteract(CustomizeInteract& interact);
    void DetachIcon();

    void UpdateState() override;

private:
    double _startTime = 0;
    engine::Ref<CustomizeInteract> _buidlingInteract;
};

}  // namespace park
