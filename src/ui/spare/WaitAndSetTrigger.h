#pragma once

#include <string>

#include "ui/spare/BaseWaitingBehaviour.h"

namespace ui {

class WaitAndSetTrigger : public BaseWaitingBehaviour {
    REFLECTED(BaseWaitingBehaviour)
    std::string trigger;

protected:
    void Action(engine::Animator& animator) override { animator.SetTrigger(trigger); }
};

// Picks one of several variants too: who stands idle for a while yawns, or scratches his head.
class WaitAndSetRandomInt : public WaitAndSetTrigger {
    REFLECTED(WaitAndSetTrigger)
    std::string intParameterName;
    int numberOfStates = 1;

protected:
    void Action(engine::Animator& animator) override;
};

}  // namespace ui
