/*
 * Counts the wait in steps of game time, afresh each time the state is entered.
 */
#include "ui/spare/BaseWaitingBehaviour.h"

#include "engine/scene/Time.h"

namespace ui {

using engine::Time;

FIELDS(BaseWaitingBehaviour, waitingTime, loop)

void BaseWaitingBehaviour::WhenEntered(engine::Animator&) {
    due = Time::GameStep() + Time::StepsFor(waitingTime);
    m_Finished = false;
}

void BaseWaitingBehaviour::EachStep(engine::Animator& animator) {
    if (!m_Finished && Time::GameStep() >= due) {
        m_Finished = !loop;
        // Counted from the last due step, not from now, so a late step doesn't shift the later
        // ones.
        due += Time::StepsFor(waitingTime);
        Action(animator);
    }
}

}  // namespace ui
