#pragma once

#include "park/buildings/Building.h"
#include "ui/widgets/UIMapAttachedElement.h"

namespace park {

enum class BuildingIconType { BuildingState, WaitingForButton };

// What floats over a building as long as something is going on there. A tap on it counts as one on
// the building.
class UIBuildingIconBase : public ui::UIMapAttachedElement {
    REFLECTED(ui::UIMapAttachedElement)

    virtual BuildingIconType GetIconType() const = 0;

    void AttachToBuilding(Building& building);
    void OnIconClick();

protected:
    engine::Ref<Building> _parent;
};

}  // namespace park
