/*
 * Each command is handed on to the listed animations in their order, through one helper that takes
 * the method as a pointer. The whole counts as playing as long as one of them plays, and with an
 * empty list it never does.
 */
#include <algorithm>
#include <vector>

#include "ui/animations/UIBaseWindowAnimation.h"

namespace ui {

// Several animations of one window, played together.
class UICompositeWindowAnimation : public UIBaseWindowAnimation {
    REFLECTED(UIBaseWindowAnimation)
    engine::Refs<UIBaseWindowAnimation> _animations;

    void PlayOpenAnimation() override { Each(&UIBaseWindowAnimation::PlayOpenAnimation); }
    void PlayCloseAnimation() override { Each(&UIBaseWindowAnimation::PlayCloseAnimation); }
    void UpdateAnimation() override { Each(&UIBaseWindowAnimation::UpdateAnimation); }
    void HideImmediately() override { Each(&UIBaseWindowAnimation::HideImmediately); }
    void ShowImmediately() override { Each(&UIBaseWindowAnimation::ShowImmediately); }
    void StopAnimation() override { Each(&UIBaseWindowAnimation::StopAnimation); }
    void SetDelay(float seconds) override { Each(&UIBaseWindowAnimation::SetDelay, seconds); }
    bool IsAnimationPlaying() override {
        return std::ranges::any_of(_animations, [](UIBaseWindowAnimation* animation) {
            return animation->IsAnimationPlaying();
        });
    }

private:
    template <class Method, class... Values>
    void Each(Method method, Values... values) {
        // A pointer to a virtual method still calls the override of the animation at hand, so a
        // composite can be listed in another. The values are passed without being moved, since the
        // next animation needs them too.
        for (UIBaseWindowAnimation* animation : _animations) {
            (animation->*method)(values...);
        }
    }
};

FIELDS(UICompositeWindowAnimation, _animations)

}  // namespace ui
