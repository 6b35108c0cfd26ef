/*
 * Holds the numbers and goals shown above a level in static state and reports each change to Show,
 * naming the part that changed. The setters store first and tell afterwards, so whoever redraws
 * reads the new value.
 */
#include "match3/levels/LevelPanel.h"

#include "engine/base/FindIn.h"
#include "match3/board/Show.h"

namespace match3 {

using Part = Show::Part;

// The pointer leads into the goals list, so it holds only until a goal is added or the list is
// cleared.
const LevelPanel::Goal* LevelPanel::FindGoal(int id) {
    return engine::FindIn(goals, id, &Goal::id);
}

void LevelPanel::SetLevelNum(int number) {
    level = number;
    Show::Panel(Part::Level);
}

void LevelPanel::SetMovesCount(int count) {
    moves = count;
    Show::Panel(Part::Moves);
}

void LevelPanel::SetTimeLeft(float seconds) {
    timeLeft = seconds;
    Show::Panel(Part::Time);
}

void LevelPanel::SetTimeLimitMode(bool isTimed) {
    timed = isTimed;
    Show::Panel(Part::Time);
}

void LevelPanel::SetScore(float fill) {
    energy = fill;
    Show::Panel(Part::Energy);
}

void LevelPanel::AddSlotToCollectPanel(int id, std::optional<int> need) {
    if (!FindGoal(id)) {
        goals.push_back({id});
    }
    // A goal that is already there keeps its place in the row, but its count goes back to 0 and
    // its need is replaced.
    SetCollectPanelSlotData(id, 0, need);
}

void LevelPanel::SetCollectPanelSlotData(int id, int count, std::optional<int> need) {
    // An id without a slot is passed over, and nothing is shown for it.
    if (Goal* goal = engine::FindIn(goals, id, &Goal::id)) {
        *goal = {id, count, need};
        Show::Panel(Part::Goal, id);
    }
}

void LevelPanel::ResetProgress() {
    goals.clear();
    Show::Panel(Part::NoGoals);
}

void LevelPanel::ResetToInitialState() {
    SetScore(0);
    SetLevelNum(0);
    SetMovesCount(0);
    ResetProgress();
}

std::optional<engine::Vec3> LevelPanel::GetCollectPanelSlotPos(int id) {
    constexpr engine::Vec3 Middle{-1.8f, 3.6f, 0};
    constexpr float Width = 2.4f;  // that all of them share
    const Goal* goal = FindGoal(id);
    if (!goal) {
        return std::nullopt;
    }
    // The goals lie one after another in the vector, so the distance from the first is the slot's
    // number. With two goals, slot 0 gets part 0.25 and x = -1.8 - 0.6 = -2.4, slot 1 gets x =
    // -1.2; a single goal stands at -1.8.
    auto number = static_cast<float>(goal - goals.data());
    float part = (number + 0.5f) / static_cast<float>(goals.size());
    return Middle + engine::Vec3{(part - 0.5f) * Width, 0, 0};
}

}  // namespace match3
