/*
 * Makes the general step templates into kinds of FacebookEvent, for days, purchases, levels and
 * sums of levels. The classes add no behaviour of their own, and the fields that FIELDS names for
 * them come from their templates.
 */
#include "statistics/facebook/FacebookEvent.h"

#include "statistics/steps/StepKinds.h"

namespace statistics {

FIELDS(FacebookEventSettings, events)
FIELDS(FacebookEvent)

class FacebookDayEvent : public DayStep<FacebookEvent> {
    REFLECTED(DayStep<FacebookEvent>)
};
FIELDS(FacebookDayEvent, days, comparer)

class FacebookPurchaseEvent : public PurchaseStep<FacebookEvent> {
    REFLECTED(PurchaseStep<FacebookEvent>)
};
FIELDS(FacebookPurchaseEvent, purchases, comparer)

class FacebookLevelEvent : public LevelStep<FacebookEvent> {
    REFLECTED(LevelStep<FacebookEvent>)
};
FIELDS(FacebookLevelEvent, level)

class FacebookSumLevelEvent : public SumLevelStep<FacebookEvent> {
    REFLECTED(SumLevelStep<FacebookEvent>)
};
FIELDS(FacebookSumLevelEvent, levelCondition)

}  // namespace statistics
