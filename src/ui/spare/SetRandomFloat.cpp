#include "engine/base/Random.h"
#include "engine/motion/Animator.h"

namespace ui {

// Picks one of several even steps from 0 to 1 each time a state begins.
class SetRandomFloat : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    std::string floatParameterName;
    int numberOfStates = 2;

    void WhenEntered(engine::Animator& animator) override {
        int state = engine::Random::Decoration().Range(0, numberOfStates);
        float step = numberOfStates > 1 ? state / (numberOfStates - 1.f) : 1;
        animator.SetFloat(floatParameterName, step);
    }
};

FIELDS(SetRandomFloat, floatParameterName, numberOfStates)

}  // namespace ui
