/*
 * Gives the animator a random state number, then lets the base class fire the trigger.
 */
#include "ui/spare/WaitAndSetTrigger.h"

#include "engine/base/Random.h"

namespace ui {

FIELDS(WaitAndSetTrigger, trigger)
FIELDS(WaitAndSetRandomInt, intParameterName, numberOfStates)

void WaitAndSetRandomInt::Action(engine::Animator& animator) {
    animator.SetInt(intParameterName, engine::Random::Decoration().Range(0, numberOfStates));
    // Comes last, so the trigger finds the new number.
    WaitAndSetTrigger::Action(animator);
}

}  // namespace ui
