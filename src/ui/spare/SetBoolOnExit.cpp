#include "engine/motion/Animator.h"

namespace ui {

// Tells the animator yes or no when it leaves a state or a group of states.
class SetBoolOnExit : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    std::string variableName;
    bool variableValue = true;

    void WhenLeft(engine::Animator& animator) override {
        animator.SetBool(variableName, variableValue);
    }
};

FIELDS(SetBoolOnExit, variableName, variableValue)

}  // namespace ui
