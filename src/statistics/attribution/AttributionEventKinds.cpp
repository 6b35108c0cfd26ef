/*
 * Defines the kinds of steps that the settings can list for the attribution kit. Each kind says
 * through When on which occasion it is looked at and through Holds whether the moment fits; some
 * take both from the shared step templates. EventParameters then gives what is sent along, by
 * default the fixed pairs from the settings.
 */
#include <algorithm>

#include "core/graph/Holds.h"
#include "statistics/attribution/AttributionEvent.h"
#include "statistics/steps/StepKinds.h"

namespace statistics {

FIELDS(AttributionEvent::Parameter, name, value)
FIELDS(AttributionEvent, eventParameters)

AttributionKit::Parameters AttributionEvent::EventParameters(const Moment&) const {
    AttributionKit::Parameters parameters;
    for (const Parameter& one : eventParameters) {
        // With emplace the first of two parameters of the same name stays, and the later one is
        // ignored.
        parameters.emplace(one.name, one.value);
    }
    return parameters;
}

class AttributionDayEvent : public DayStep<AttributionEvent> {
    REFLECTED(DayStep<AttributionEvent>)
};
FIELDS(AttributionDayEvent, days, comparer)

class AttributionPurchaseEvent : public PurchaseStep<AttributionEvent> {
    REFLECTED(PurchaseStep<AttributionEvent>)
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;

    bool Holds(const Moment& now) const override {
        // The configured conditions are asked first; the purchase count is compared only when all
        // of them hold.
        return core::AllHold(conditions) && PurchaseStep::Holds(now);
    }
};
FIELDS(AttributionPurchaseEvent, purchases, comparer, conditions)

class AttributionLevelEvent : public LevelStep<AttributionEvent> {
    REFLECTED(LevelStep<AttributionEvent>)
};
FIELDS(AttributionLevelEvent, level)

class AttributionSumLevelEvent : public SumLevelStep<AttributionEvent> {
    REFLECTED(SumLevelStep<AttributionEvent>)
};
FIELDS(AttributionSumLevelEvent, levelCondition)

// Any level.
class AttributionLevelPassEvent : public AttributionEvent {
    REFLECTED(AttributionEvent)

    Occasion When() const override { return Occasion::LevelWon; }
    bool Holds(const Moment&) const override { return true; }
};
FIELDS(AttributionLevelPassEvent)

// How long the player was there the last time.
class AttributionSessionTimeEvent : public AttributionEvent {
    REFLECTED(AttributionEvent)

    Occasion When() const override { return Occasion::LastSession; }
    bool Holds(const Moment&) const override { return true; }
    // Replaces the parameters from the settings instead of adding to them: a session of 90 seconds
    // sends just "Duration" with "90".
    AttributionKit::Parameters EventParameters(const Moment& now) const override {
        return {{"Duration", std::to_string(now.seconds)}};
    }
};
FIELDS(AttributionSessionTimeEvent)

class AttributionBankPressEvent : public AttributionEvent {
    REFLECTED(AttributionEvent)
    std::vector<std::string> allowedOpenTypes;  // "intended_open"

    Occasion When() const override { return Occasion::BankOpened; }
    bool Holds(const Moment& now) const override {
        // The open type must match an entry exactly. An empty list matches nothing, so such an
        // event is never ready.
        return std::ranges::count(allowedOpenTypes, now.openType) > 0;
    }
};
FIELDS(AttributionBankPressEvent, allowedOpenTypes)

}  // namespace statistics
