#pragma once

#include "engine/canvas/Label.h"
#include "engine/motion/Animator.h"
#include "engine/scene/Routine.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// A button that can be pressed again only after a while. Its look is up to the animator on its
// object: "Available" and "Loading".
class ButtonWithCooldown : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> _timeLeft;  // counts down; may be missing

    engine::Event<> OnClick;

    void ButtonClick();
    void SetCooldown(unsigned seconds);
    void ShowLoader() { SetBool("Loading", true); }
    void HideLoader() { SetBool("Loading", false); }

private:
    engine::Routine Cooldown(unsigned seconds);
    void SetBool(const char* parameter, bool value) const {
        Object().Need<engine::Animator>().SetBool(parameter, value);
    }

    bool _isAvaialable = false;
    engine::RoutineHandle _cooldown;
};

}  // namespace sdk
