#include "core/graph/Holds.h"
#include "engine/scene/Component.h"

namespace story {

// Calls out each time its object is switched on, with whether the condition holds: only when it
// does, unless told otherwise. No condition always holds.
class OnEnableWithConditionEvent : public engine::Component {
    REFLECTED(engine::Component)
    std::unique_ptr<core::ConditionNode> condition;
    bool onlyIfTrue = true;
    engine::Event<bool> onEnable;

    void WhenEnabled() override {
        bool holds = !condition || core::Holds(*condition);
        if (holds || !onlyIfTrue) {
            onEnable(holds);
        }
    }
};

FIELDS(OnEnableWithConditionEvent, condition, onlyIfTrue, onEnable)

}  // namespace story
