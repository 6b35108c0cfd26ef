/*
 * Keeps functions by kind of goal, entered by constructing a GoalWay, and answers with what they
 * return.
 */
#include "match3/goals/GoalWay.h"

namespace match3 {

using Sum = float (*)();

static engine::Registry<ChipType, Sum>& Ways() {
    // Built on first use, so it is ready even for a GoalWay constructed during static
    // initialization.
    static engine::Registry<ChipType, Sum> ways("the way of the goal");
    return ways;
}

GoalWay::GoalWay(ChipType goal, float (*made)(), const engine::Claim& claim)
    : known(Ways().Add(goal, made, claim)) {}

bool GoalWay::IsKnown(int goal) {
    return Ways().Find(static_cast<ChipType>(goal)) != nullptr;
}

float GoalWay::Made(int goal) {
    const auto* made = Ways().Find(static_cast<ChipType>(goal));
    // Without a board the function isn't called.
    return made && FieldAssistant::HasMain() ? (*made)() : 0;
}

}  // namespace match3
