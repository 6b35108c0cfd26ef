/*
 * Hands the activator the name of the next entry in its list, once at the start and again at each
 * call, and returns to the first after the last.
 */
#include "ui/anim/AnimationObjectsActivator.h"

namespace tools {

// Shows one thing after another.
class ExampleStage : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<ui::AnimationObjectsActivator> things;

    void ShowNext() {
        things->SetActiveObject(things->animObjects.at(next).animName, true);
        next = (next + 1) % things->animObjects.size();
    }

    void WhenStarted() override { ShowNext(); }

private:
    std::size_t next = 0;
};

FIELDS(ExampleStage, things)
METHODS(ExampleStage, ShowNext)

}  // namespace tools
