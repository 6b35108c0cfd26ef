#include "park/buildings/skins/BuildingSkinComponent.h"

#include <algorithm>

namespace park {

FIELDS(BuildingSkinComponent, linkBuilding, transitionType)

void BuildingSkinComponent::ForceSetSkin(bool value) {
    Object().SetActive(value);
    OnComplete();
}

void BuildingSkinComponent::SetSkin(bool value, BuildingTransitionType) {
    Object().SetActive(value);
    OnComplete();
}

bool BuildingSkinComponent::HasFlag(const BuildingTransitionAnimationType& mask,
                                    BuildingTransitionType transition) {
    return std::ranges::find(mask, transition) != mask.end();
}

}  // namespace park
