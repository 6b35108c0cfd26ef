/*
 * Shows one building in the scene by turning on the skin object whose name fits and turning off
 * the others. UpdateSkin then hands the state to that skin, lets the fitting transitions play and
 * refreshes the icon; ForceUpdateSkin does only the switch and the icon. Presses and clicks go the
 * other way, to the parent. SetParent has to come before any skin change with a state or a
 * transition, because those read the parent without asking whether it is there.
 */
#include "park/buildings/BuildingGameObject.h"

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "park/Ground.h"
#include "park/buildings/BuildingSkinGameObject.h"
#include "park/buildings/icons/UIBuildingIconsContainer.h"
#include "park/buildings/transitions/BuildingTransitionAnimation.h"
#include "park/camera/CameraController.h"
#include "settings/GeneralSettings.h"

namespace park {

using engine::Log;
using engine::SceneObject;

FIELDS(BuildingGameObject, buildingName, buildingSkins, buildingCraftStages, iconAttachPoint,
       goTransitions)
METHODS(BuildingGameObject, OnBuildingPress, OnBuildingClick)

void BuildingGameObject::SetParent(Building* building) {
    _parent = building;
    // Without an attach point a skin change leaves the icon alone. UpdateIcon itself does not ask
    // for this flag, so a direct call still goes through.
    _showIcons = iconAttachPoint != nullptr;
}

// --- looks

void BuildingGameObject::UpdateByState(const SceneObject& skin) const {
    if (auto* parts = skin.Get<BuildingSkinGameObject>()) {
        parts->UpdateByState(_parent->CurrentState());
    }
}

void BuildingGameObject::Show(const std::string& skinName, ByState byState) {
    for (SceneObject* skin : buildingSkins) {
        // Names are compared exactly. One that fits no object leaves every skin in the list turned
        // off.
        skin->SetActive(skin->Name() == skinName);
        // Asked after the line above, so the state goes to the skin that was just turned on and
        // not to the one that leaves.
        if (skin->IsOn() && byState == ByState::Yes) {
            UpdateByState(*skin);
        }
    }
}

// The type is not used: no transition plays, and the parts of the skin are not told the state.
void BuildingGameObject::ForceUpdateSkin(const std::string& skinName, BuildingTransitionType) {
    Show(skinName, ByState::No);
    if (_showIcons) {
        UpdateIcon();
    }
}

void BuildingGameObject::UpdateSkin(const std::string& skinName, BuildingTransitionType type) {
    Show(skinName, ByState::Yes);
    FollowChange(skinName, type);
}

void BuildingGameObject::UpdateCraft(const std::string& stageName) {
    for (SceneObject* stage : buildingCraftStages) {
        stage->SetActive(stage->Name() == stageName);
    }
}

// --- what goes with a change

void BuildingGameObject::FollowChange(const std::string& skinName, BuildingTransitionType type) {
    // None skips the transitions, but the icon below is still brought up to date, as the state may
    // have changed along with the look.
    if (type != BuildingTransitionType::None) {
        AnimateBuildingTransition(type, _parent->CurrentState(), skinName);
    }
    if (_showIcons) {
        UpdateIcon();
    }
}

void BuildingGameObject::AnimateBuildingTransition(BuildingTransitionType type,
                                                   Building::State newState,
                                                   const std::string& newSkin) const {
    if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
        Log::Info("ANIMATE BUILDING TRANSITION {0} {1} {2} {3}", buildingName,
                  engine::NameOf(newState), newSkin, engine::NameOf(type));
    }
    for (SceneObject* holder : goTransitions) {
        for (auto* transition : holder->GetAll<BuildingTransitionAnimation>()) {
            // Each transition decides for itself by type, state and skin, so one change may set
            // off several of them or none.
            if (transition->ShouldPlay(type, newState, newSkin)) {
                transition->PlayAnimation();
            }
        }
    }
}

void BuildingGameObject::UpdateIcon() {
    UIBuildingIconsContainer* icons = UIBuildingIconsContainer::Find();
    if (!icons || !_parent) {
        return;
    }
    // Just two states have an icon. Every other one takes it away, so calling this after a build
    // has ended is enough to clear it.
    switch (_parent->CurrentState()) {
        case Building::State::Building:
            return icons->AddBuildingIcon(*_parent, BuildingIconType::BuildingState);
        case Building::State::WaitingForButton:
            return icons->AddBuildingIcon(*_parent, BuildingIconType::WaitingForButton);
        default:
            return icons->RemoveBuildingIcon(*_parent);
    }
}

void BuildingGameObject::AimCamera() const {
    if (!iconAttachPoint) {
        Log::Error("IconAttachPoint is null in building object: {0}", buildingName);
        return;
    }
    if (CameraController* camera = CameraController::Instance()) {
        camera->MoveCameraByTargetPosition(
            Ground::FromPoints(iconAttachPoint->WorldPosition().Flat()));
    }
}

void BuildingGameObject::ShowWhole() const {
    CameraController* camera = CameraController::Instance();
    if (camera && iconAttachPoint) {
        engine::Vec2 feet = Object().WorldPosition().Flat();
        // The second value is the height from the object's own position up to the attach point:
        // with feet.y at 2 and the attach point at 9 it is 7.
        camera->ShowWhole(feet, iconAttachPoint->WorldPosition().y - feet.y);
    }
}

// --- touched

void BuildingGameObject::OnBuildingPress() {
    if (_parent) {
        _parent->StartBuildingCustomize();
    }
}

void BuildingGameObject::OnBuildingClick() {
    if (_parent) {
        _parent->OnBuildingClick();
    }
}

}  // namespace park
