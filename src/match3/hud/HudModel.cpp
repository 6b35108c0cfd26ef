/*
 * Finds a goal by its id and works out where its slot would lie without a HUD.
 */
#include "match3/hud/HudModel.h"

#include "engine/base/FindIn.h"

namespace match3 {

HudModel::GoalSlot* HudModel::FindGoal(int targetId) {
    return engine::FindIn(goals, targetId, &GoalSlot::targetId);
}

std::optional<engine::Vec3> HudModel::PlaceOfGoal(int targetId) {
    constexpr engine::Vec3 Middle{-1.8f, 3.6f, 0};
    constexpr float Width = 2.4f;  // that all of them share
    GoalSlot* slot = FindGoal(targetId);
    if (!slot) {
        return std::nullopt;
    }
    // The distance from the start of the vector is the number of the slot.
    auto number = static_cast<float>(slot - goals.data());
    // Each goal gets the middle of an equal share. With three goals the parts are 1/6, 1/2 and
    // 5/6, so x is -2.6, -1.8 and -1.
    float part = (number + 0.5f) / static_cast<float>(goals.size());
    return Middle + engine::Vec3{(part - 0.5f) * Width, 0, 0};
}

}  // namespace match3
