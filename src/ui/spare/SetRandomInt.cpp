#include "engine/base/Random.h"
#include "engine/motion/Animator.h"

namespace ui {

// Picks a number from 0 on each time a state begins.
class SetRandomInt : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    std::string intParameterName;
    int numberOfStates = 1;

    void WhenEntered(engine::Animator& animator) override {
        animator.SetInt(intParameterName, engine::Random::Decoration().Range(0, numberOfStates));
    }
};

FIELDS(SetRandomInt, intParameterName, numberOfStates)

}  // namespace ui
