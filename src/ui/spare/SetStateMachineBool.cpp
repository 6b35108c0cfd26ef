#include "engine/motion/Animator.h"

namespace ui {

// Yes while the animator is in a group of states, no outside of it.
class SetStateMachineBool : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    std::string variableName;

    void WhenEntered(engine::Animator& animator) override { animator.SetBool(variableName, true); }
    void WhenLeft(engine::Animator& animator) override { animator.SetBool(variableName, false); }
};

FIELDS(SetStateMachineBool, variableName)

}  // namespace ui
