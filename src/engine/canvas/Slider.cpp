/*
 * Keeps a value between two ends and shows it through the anchors of its children. Clicks and
 * drags become a part from 0 to 1 in PartAt, and SetPart turns that into a value. All of them end
 * in SetValue, which alone rounds, clamps and tells listeners, and only when the value really
 * changes.
 */
#include "engine/canvas/Slider.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Maths.h"
#include "engine/input/HitTest.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(Slider, changed, value, lowest, highest, whole, upright)
METHODS(Slider, SetValue)

void Slider::SetValue(float wanted) {
    float rounded = whole ? static_cast<float>(RoundHalfEven(wanted)) : wanted;
    // The upper bound is never below the lower one, since std::clamp is undefined for crossed
    // ends.
    float now = std::clamp(rounded, lowest, std::max(lowest, highest));
    if (now != value) {
        value = now;
        ShowValue();
        changed(value);
    }
}

void Slider::SetEnds(float newLowest, float newHighest) {
    lowest = newLowest;
    highest = newHighest;
    SetValue(value);
    // Needed even if the value stays: 5 is half of 0 to 10 but a quarter of 0 to 20, and SetValue
    // shows nothing when the value is the same.
    ShowValue();
}

float Slider::Part() const {
    // Ends that meet or cross give 0 instead of a division by zero.
    return highest > lowest ? Clamp01((value - lowest) / (highest - lowest)) : 0;
}

void Slider::SetPart(float part) {
    SetValue(Mix(lowest, highest, Clamp01(part)));
}

void Slider::ShowValue() {
    float part = Part();
    auto anchor = [&](float along, float across) {
        return upright ? Vec2{across, along} : Vec2{along, across};
    };
    // Both children may be missing. They are placed by anchors, so they follow when the slider
    // changes its size.
    if (SceneObject* bar = Object().Child("bar"); bar && bar->Rect()) {
        bar->Rect()->SetAnchors({0, 0}, anchor(part, 1));
    }
    if (SceneObject* knob = Object().Child("knob"); knob && knob->Rect()) {
        knob->Rect()->SetAnchors(anchor(part, 0.5f), anchor(part, 0.5f));
    }
}

// --- a person moves it

float Slider::PartAt(Vec2 screenPlace) const {
    Rect track = Object().Rect()->LocalRect();
    Vec2 along = PlaceOn(*Object().Rect(), screenPlace) - track.Min();
    float length = upright ? track.height : track.width;
    // May lie outside 0 to 1; SetPart clamps it, after the grip has been added.
    return length > 0 ? (upright ? along.y : along.x) / length : 0;
}

void Slider::WhenClicked(const Pointer& pointer) {
    if (CanBeUsed()) {
        SetPart(PartAt(pointer.place));
    }
}

// A drag across it is left to a list that it may lie in.
bool Slider::WantsDrag(const Pointer& pointer) const {
    Vec2 way = pointer.place - pointer.pressedPlace;
    return CanBeUsed() && (std::abs(way.x) < std::abs(way.y)) == upright;
}

void Slider::WhenDragBegins(const Pointer& pointer) {
    const SceneObject* knob = Object().Child("knob");
    bool onKnob = knob && knob->Rect() &&
                  knob->Rect()->LocalRect().Contains(PlaceOn(*knob->Rect(), pointer.pressedPlace));
    // Held at 0.47 with the knob at 0.5, the grip is 0.03, so the knob doesn't jump to the
    // pointer. The pressed place is used because the pointer has moved on by now. A drag that
    // begins beside the knob brings it to the pointer.
    grip = onKnob ? Part() - PartAt(pointer.pressedPlace) : 0;
    WhenDragged(pointer);
}

void Slider::WhenDragged(const Pointer& pointer) {
    if (CanBeUsed()) {
        SetPart(PartAt(pointer.place) + grip);
    }
}

}  // namespace engine
