/*
 * Shows and hides named objects by scaling them between nothing and their own size. Those sizes
 * are read once at creation, and both motions rest on that. Switching the component on turns all
 * its objects off without a motion; SetActiveObject then picks which of them pop up or shrink.
 */
#include "ui/anim/AnimationObjectsActivator.h"

namespace ui {

using engine::SceneObject;
using engine::Tween;

FIELDS(AnimationObjectsActivator::AnimationObjectData, animName, gObject, animDuration)
FIELDS(AnimationObjectsActivator, animObjects, OnlyOneObjActive)

void AnimationObjectsActivator::WhenCreated() {
    for (AnimationObjectData& one : animObjects) {
        one.baseScale = one.gObject ? one.gObject->Scale() : engine::Vec3();
    }
}

void AnimationObjectsActivator::WhenEnabled() {
    for (AnimationObjectData& one : animObjects) {
        one._tweener.Complete();
        if (one.gObject) {
            one.gObject->SetActive(false);
        }
    }
}

void AnimationObjectsActivator::SetActiveObject(const std::string& animName, bool isActive) {
    for (AnimationObjectData& one : animObjects) {
        bool named = one.animName == animName;
        if (one.gObject && named && isActive) {
            one.Show();
        } else if (one.gObject && (named || OnlyOneObjActive)) {
            // With OnlyOneObjActive, other names come here even when isActive is false, so hiding
            // one object hides them all.
            one.Hide();
        }
    }
}

void AnimationObjectsActivator::AnimationObjectData::Show() {
    _tweener.Complete();
    gObject->SetActive(true);
    _tweener = Tween::Scale(gObject, baseScale, animDuration).From(0.f);
}

void AnimationObjectsActivator::AnimationObjectData::Hide() {
    _tweener.Complete();
    if (!gObject->IsActive()) {
        return;
    }
    gObject->SetScale(baseScale);
    _tweener = Tween::Scale(gObject, 0, animDuration);
    // Holds the object and not the entry, which lives in a vector and may change its place.
    _tweener.OnComplete(gObject.Get(), [object = gObject] { object->SetActive(false); });
}

}  // namespace ui
