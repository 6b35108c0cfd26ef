/*
 * Conditions on absence, on the draw of the day and on the time of day. Each takes its reading in
 * Update(), so an answer stays as it was, even past midnight, until Update() is called again.
 */
#include "core/graph/ConditionNode.h"
#include "core/util/DateTimeUtils.h"
#include "game/GameController.h"
#include "story/graph/conditions/DayChance.h"

namespace story {

// For how long the player was away before this start, in seconds.
class AbsenceTimeConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    int minAbsenceTime = 0;
    int maxAbsenceTime = 0;

    // Both bounds belong to the range: 60 and 120 hold for exactly 60 and exactly 120 seconds.
    // Left at 0 and 0, only an absence of 0 fits.
    void Update() override {
        const std::int64_t absence = game::GameController::Instance()->AbsenceTimeInSeconds;
        _state = minAbsenceTime <= absence && absence <= maxAbsenceTime;
    }
};

// On so many days of a hundred.
class ChanceForDayConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    int chance = 0;

    // The draw is from 1 to 99, so 0 never holds and 99 does each day. Conditions share the draw:
    // on a day when 30 holds, 50 holds as well.
    void Update() override { _state = chance >= DrawOfToday(); }
};

class TimeOfDayConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    core::TimeOfDay timeOfDay = core::TimeOfDay::Day;

    void Update() override { _state = core::DateTimeUtils::IsTimeOfDay(timeOfDay); }
};

FIELDS(AbsenceTimeConditionNode, minAbsenceTime, maxAbsenceTime)
FIELDS(ChanceForDayConditionNode, chance)
FIELDS(TimeOfDayConditionNode, timeOfDay)

}  // namespace story
