#include "engine/motion/Animator.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// Sits beside an animator: while its parameter is on, there is one object, and else the other.
//
//     send: Button "Send"
//       + Animator
//       + ShownWhen Loading, object waiting, instead label
class ShownWhen : public engine::Component {
    REFLECTED(engine::Component)
    std::string parameter;
    engine::Ref<engine::SceneObject> object;  // each may be missing
    engine::Ref<engine::SceneObject> instead;

    void WhenEnabled() override { Show(); }
    void EachLateStep() override { Show(); }

private:
    void Show() {
        const auto* animator = Object().Get<engine::Animator>();
        const bool isOn = animator && animator->GetBool(parameter);
        if (object) {
            object->SetActive(isOn);
        }
        if (instead) {
            instead->SetActive(!isOn);
        }
    }
};

FIELDS(ShownWhen, parameter, object, instead)

}  // namespace sdk
