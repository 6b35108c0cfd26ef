#include "engine/motion/Animator.h"
#include "engine/scene/SceneObject.h"
#include "sdk/kit/InputManager.h"

namespace sdk {

// Tells the animator on its object which field the on-screen keyboard is there for, so that a sheet
// can make room.
class ScreenKeyboardAnimator : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override {
        InputManager::Instance().KeyboardVisibilityChangedEvent.Add(
            this, &ScreenKeyboardAnimator::OnKeyboardVisibilityChanged);
    }
    void WhenDisabled() override {
        if (InputManager::HasInstance()) {
            InputManager::Instance().KeyboardVisibilityChangedEvent.RemoveAll(this);
        }
    }

private:
    void OnKeyboardVisibilityChanged() {
        const InputManager& keyboard = InputManager::Instance();
        auto& animator = Object().Need<engine::Animator>();
        auto isFor = [&](InputFieldType type) {
            return keyboard.IsKeyboardVisible && keyboard.ActiveInputType == type;
        };
        animator.SetBool("EmailKeyboard", isFor(InputFieldType::Email));
        animator.SetBool("CodeKeyboard", isFor(InputFieldType::Code));
    }
};

FIELDS(ScreenKeyboardAnimator)

}  // namespace sdk
