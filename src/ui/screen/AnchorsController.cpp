#include "ui/screen/AnchorsController.h"

#include <algorithm>

#include "engine/input/HitTest.h"

namespace ui {

static bool IsOnScreen(const engine::Ref<IAnchor>& anchor) {
    const engine::SceneObject* point = anchor ? anchor->Position() : nullptr;
    return point && (!point->Rect() || engine::IsOnScreen(*point->Rect()));
}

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
    if (same == anchors.end() || same->second.empty()) {
        return nullptr;
    }
    auto seen = std::find_if(same->second.rbegin(), same->second.rend(), IsOnScreen);
    return (seen == same->second.rend() ? same->second.back() : *seen).Get();
}

engine::Vec3 AnchorsController::GetPosition(const std::string& id) const {
    IAnchor* anchor = GetAnchor(id);
    engine::SceneObject* point = anchor ? anchor->Position() : nullptr;
    return point ? point->WorldPosition() : engine::Vec3();
}

}  // namespace ui
