#include "engine/motion/Animator.h"

namespace ui {

// Tells the animator yes or no when it comes to a state or a group of states.
class SetBoolOnEnter : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    std::string variableName;
    bool variableValue = true;

    void WhenEntered(engine::Animator& animator) override {
        animator.SetBool(variableName, variableValue);
    }
};

FIELDS(SetBoolOnEnter, variableName, variableValue)

}  // namespace ui
