#pragma once

#include <vector>

#include "engine/canvas/Label.h"

namespace events {

class RewardPart;

// A gift as it lies in the window of an event.
struct UIGift {
    REFLECTED()
    engine::Ref<engine::SceneObject> gameObject;
    engine::Ref<engine::Label> level;           // how much earns it
    engine::Ref<engine::SceneObject> received;  // in its place, when it was given

    // In the order of the event's gifts. Those that the event doesn't have aren't shown.
    static void Show(const std::vector<UIGift>& gifts, const RewardPart* rewards);
};

}  // namespace events
