#pragma once

#include <string>

#include "engine/scene/SceneObject.h"
#include "park/buildings/Building.h"

namespace park {

// A building in the scene: it shows the look that its model tells it, one object for each, and what
// is seen and heard when that changes.
class BuildingGameObject : public engine::Component {
    REFLECTED(engine::Component)

    std::string buildingName;
    engine::Refs<engine::SceneObject> buildingSkins;        // called as the looks are
    engine::Refs<engine::SceneObject> buildingCraftStages;  // called as the stages are
    engine::Ref<engine::SceneObject> iconAttachPoint;       // over the roof; the camera looks there
    engine::Refs<engine::SceneObject> goTransitions;        // with BuildingTransitionAnimations

    void SetParent(Building* building);
    Building* Parent() const { return _parent; }
    engine::SceneObject* GetIconAttachPoint() const { return iconAttachPoint; }

    virtual void ForceUpdateSkin(const std::string& skinName, BuildingTransitionType type);
    virtual void UpdateSkin(const std::string& skinName, BuildingTransitionType type);
    virtual void UpdateCraft(const std::string& stageName);

    void UpdateIcon();
    void AimCamera() const;
    void ShowWhole() const;  // the camera goes to where no part of it is cut off

    void OnBuildingPress();
    void OnBuildingClick();

protected:
    void UpdateByState(const engine::SceneObject& skin) const;
    // What goes with a change, once the looks have been told.
    void FollowChange(const std::string& skinName, BuildingTransitionType type);

private:
    enum class ByState { No, Yes };
    void Show(const std::string& skinName, ByState byState);
    void AnimateBuildingTransition(BuildingTransitionType type, Building::State newState,
                                   const std::string& newSkin) const;

    bool _showIcons = false;
    engine::Ref<Building> _parent;
};

}  // namespace park
