#pragma once

#include "engine/motion/Animator.h"

namespace ui {

// Does something when a state has lasted for some time.
class BaseWaitingBehaviour : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    float waitingTime = 10;  // seconds
    bool loop = false;       // again and again, not only once

    void WhenEntered(engine::Animator& animator) override;
    void EachStep(engine::Animator& animator) override;

protected:
    virtual void Action(engine::Animator&) {}

private:
    std::int64_t due = 0;  // the step of game time
    bool m_Finished = false;
};

}  // namespace ui
