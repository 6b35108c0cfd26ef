/*
 * Picks the element to animate: the one that was set, or else the object's own RectTransform,
 * which is added if it is missing.
 */
#include "ui/anim/UIElementBaseAnimation.h"

#include "engine/scene/SceneObject.h"

namespace ui {

NAMES(UIAnimationMode, Default, Force, Immediate)
FIELDS(UIElementBaseAnimation, TargetElement)
METHODS(UIElementBaseAnimation, ShowElement, HideElement)

engine::RectTransform& UIElementBaseAnimation::Element() const {
    return TargetElement ? *TargetElement : Object().GetOrAdd<engine::RectTransform>();
}

}  // namespace ui
