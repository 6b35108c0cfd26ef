#include "park/buildings/icons/UIBuildingArrowIcon.h"

#include "engine/scene/Time.h"
#include "park/touch/TouchBox.h"

namespace park {

FIELDS(UIBuildingArrowIcon, _images, _stageDuaration)

void UIBuildingArrowIcon::AttachToBuildingInteract(CustomizeInteract& interact) {
    if (_buidlingInteract == &interact) {
        return;
    }
    _buidlingInteract = &interact;
    _startTime = engine::Time::Now();
    if (interact.arrowIconAttachPoint) {
        SetTarget(interact.arrowIconAttachPoint, {});
    } else {
        auto* box = interact.Object().Get<TouchBox>();
        SetTarget(&interact.Object(), box ? engine::Vec3(box->area.Centre()) : engine::Vec3());
    }
    Object().SetActive(true);
    UpdateState();
}

void UIBuildingArrowIcon::DetachIcon() {
    _buidlingInteract = nullptr;
    Object().SetActive(false);
}

void UIBuildingArrowIcon::UpdateState() {
    UIMapAttachedElement::UpdateState();
    const double stages = (engine::Time::Now() - _startTime) / _stageDuaration;
    const int shown = static_cast<int>(stages + 1e-4) % (static_cast<int>(_images.size()) + 1);
    int number = 0;
    for (engine::SceneObject* image : _images) {
        image->SetActive(number++ < shown);
    }
}

}  // namespace park
