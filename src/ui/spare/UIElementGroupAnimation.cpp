/*
 * Showing and hiding are passed on to each child in the same mode and in the order of the list,
 * and the group counts as playing until none of them is.
 */
#include <algorithm>

#include "ui/anim/UIElementBaseAnimation.h"

namespace ui {

// Several elements that appear and go together.
class UIElementGroupAnimation : public UIElementBaseAnimation {
    REFLECTED(UIElementBaseAnimation)
    engine::Refs<UIElementBaseAnimation> childs;

    void ShowElement(UIAnimationMode mode) override {
        for (auto& child : childs) {
            child->ShowElement(mode);
        }
    }
    void HideElement(UIAnimationMode mode) override {
        for (auto& child : childs) {
            child->HideElement(mode);
        }
    }
    bool IsAnimationPlaying() const override {
        // False for an empty group.
        return std::ranges::any_of(childs, [](auto& child) { return child->IsAnimationPlaying(); });
    }
};

FIELDS(UIElementGroupAnimation, childs)

}  // namespace ui
