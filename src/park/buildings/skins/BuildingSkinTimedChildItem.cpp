/*
 * Runs time from 0 to duration with a tween and hands the steps to the subclass. The earlier tween
 * is killed before a new look is set, so two of them don't move time at once.
 */
#include "park/buildings/skins/BuildingSkinTimedChildItem.h"

namespace park {

FIELDS(BuildingSkinTimedChildItem, duration, ease, time)

void BuildingSkinTimedChildItem::SetSkin(bool value, BuildingTransitionType) {
    _value = value;
    tween.Kill();
    if (!value) {
        SetChildsStart();
        SetChildsActive(false);
        return;
    }
    time = 0;
    Object().SetActive(true);
    if (BeginsAtStart()) {
        SetChildsStart();
    }
    tween = engine::Tween::Change(
        this, [this] { return time; },
        [this](float now) {
            // The difference has to be taken before time is overwritten.
            float delta = now - time;
            time = now;
            OnTimeChange(delta);
        },
        duration, duration);
    tween.SetEase(ease).OnComplete(this, &BuildingSkinTimedChildItem::OnComplete);
}

void BuildingSkinTimedChildItem::ForceSetSkin(bool value) {
    // This comes first because OnComplete reads _value to switch the object on or off.
    _value = value;
    tween.Kill();
    SetChildsActive(value);
    OnComplete();
}

void BuildingSkinTimedChildItem::OnComplete() {
    Object().SetActive(_value);
    SetChildsEnd();
}

}  // namespace park
