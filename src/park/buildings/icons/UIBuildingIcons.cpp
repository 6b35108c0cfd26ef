#include "engine/canvas/Image.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/buildings/icons/UIBuildingIconBase.h"

namespace park {

FIELDS(UIBuildingIconBase)
METHODS(UIBuildingIconBase, OnIconClick)

void UIBuildingIconBase::AttachToBuilding(Building& building) {
    _parent = &building;
    SetTarget(building.Object->GetIconAttachPoint(), {});
}

void UIBuildingIconBase::OnIconClick() {
    if (_parent) {
        _parent->OnBuildingClick();
    }
}

// How much of the building is done.
class UIBuildingIconBuildingState : public UIBuildingIconBase {
    REFLECTED(UIBuildingIconBase)

    engine::Ref<engine::Image> progressBarImage;
    float minValue = 0.05f;  // so that one can see that there is a bar

    BuildingIconType GetIconType() const override { return BuildingIconType::BuildingState; }

    void UpdateState() override {
        UIBuildingIconBase::UpdateState();
        const story::Quest* quest = _parent ? _parent->Parent.Get() : nullptr;
        float left = quest && quest->TotalDuration > 0
                         ? static_cast<float>(quest->GetRemainingTime()) /
                               static_cast<float>(quest->TotalDuration)
                         : 1;
        progressBarImage->filled = std::clamp(1 - left, minValue, 1.f);
    }
};

// It is ready.
class UIBuildingIconWaitingForButtonState : public UIBuildingIconBase {
    REFLECTED(UIBuildingIconBase)

    BuildingIconType GetIconType() const override { return BuildingIconType::WaitingForButton; }
};

FIELDS(UIBuildingIconBuildingState, progressBarImage, minValue)
FIELDS(UIBuildingIconWaitingForButtonState)

}  // namespace park
