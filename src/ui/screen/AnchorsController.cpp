#include "ui/screen/AnchorsController.h"

namespace ui {

void AnchorsController::AddAnchor(IAnchor* anchor) {
    if (anchor) {
        std::vector<engine::Ref<IAnchor>>& same = anchors[anchor->Id()];
        std::erase(same, anchor);
        same.emplace_back(anchor);
        OnAnchorAdded(*anchor);
    }
}

void AnchorsController::RemoveAnchor(IAnchor* anchor) {
    auto same = anchor ? anchors.find(anchor->Id()) : anchors.end();
    if (same != anchors.end()) {
        // One that is being destroyed reads as null already.
        std::erase_if(same->second, [anchor](IAnchor* one) { return !one || one == anchor; });
        OnAnchorRemoved(*anchor);
    }
}

IAnchor* AnchorsController::GetAnchor(const std::string& id) const {
    auto same = anchors.find(id);
    return same == anchors.end() || same->second.empty() ? nullptr : same->second.back().Get();
}

engine::Vec3 AnchorsController::GetPosition(const std::string& id) const {
    IAnchor* anchor = GetAnchor(id);
    engine::SceneObject* point = anchor ? anchor->Position() : nullptr;
    return point ? point->WorldPosition() : engine::Vec3();
}

}  // namespace ui
