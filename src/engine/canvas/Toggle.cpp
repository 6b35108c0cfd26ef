/*
 * Flips a button's state on a click, shows it by picture or mark, and, when a toggle below a
 * ToggleGroup goes on, switches the group's others off before its own event goes out.
 */
#include "engine/canvas/Toggle.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(Toggle, changed, on)
METHODS(Toggle, SetOn)
FIELDS(ToggleGroup, mayBeOff)

void Toggle::SetOn(bool nowOn) {
    if (on == nowOn) {
        return;
    }
    // Set before the others are switched off, so that whoever hears their events already finds
    // this one on.
    on = nowOn;
    ShowState();
    if (const ToggleGroup* group = on ? Object().FindAbove<ToggleGroup>() : nullptr) {
        for (Toggle* other : group->Object().FindAll<Toggle>(Inactive::Include)) {
            if (other != this && other->Object().FindAbove<ToggleGroup>() == group) {
                other->SetOn(false);
            }
        }
    }
    changed(nowOn);
}

void Toggle::TakeClick() {
    const ToggleGroup* group = Object().FindAbove<ToggleGroup>();
    // `mayBeOff` binds clicks alone: SetOn(false) from code can still leave a group with none on.
    if (!on || !group || group->mayBeOff) {
        SetOn(!on);
    }
}

void Toggle::ShowState() {
    if (SceneObject* mark = Object().Child("mark")) {
        mark->SetActive(on);
    }
    Image* image = Object().Get<Image>();
    // Looks for the ending of the opposite state; a picture that is already right stays.
    std::string_view ending = on ? "-off" : "-on";
    if (image && image->picture.ends_with(ending)) {
        image->picture.resize(image->picture.size() - ending.size());
        image->picture += on ? "-on" : "-off";
    }
}

Toggle* ToggleGroup::TheOneOn() const {
    for (Toggle* toggle : Object().FindAll<Toggle>(Inactive::Include)) {
        if (toggle->IsOn()) {
            return toggle;
        }
    }
    return nullptr;
}

}  // namespace engine
