#include "engine/motion/Animator.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// Lets data set the triggers of an animator, as long as that one can be seen.
class AnimatorTrigger : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Animator> animator;

    void SetTrigger(const std::string& name) {
        if (animator && animator->Object().IsActive()) {
            animator->SetTrigger(name);
        }
    }
};

FIELDS(AnimatorTrigger, animator)
METHODS(AnimatorTrigger, SetTrigger)

}  // namespace ui
