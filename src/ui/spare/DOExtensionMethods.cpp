/*
 * Writes a target, start or end value into the elements of a clip whose pin matches; the others
 * stay as they are, and without a match nothing changes.
 */
#include "ui/spare/DOExtensionMethods.h"

namespace ui {

using engine::TweenClip;
using engine::TweenElement;
using engine::TweenValue;

// T is deduced from the field alone. So the value may be of another type that converts to it, such
// as {value}, which becomes a list of one number.
template <class T>
static void SetPinned(TweenClip& clip, int pinIndex, T engine::TweenData::* field,
                      const std::type_identity_t<T>& value) {
    for (TweenElement& element : clip.elements) {
        if (element.pin == pinIndex) {
            element.*field = value;
        }
    }
}

// Tween data keeps its values as a list of floats.
static std::vector<float> NumbersOf(const TweenValue& value) {
    return {value.numbers.begin(), value.numbers.end()};
}

void DOExtensionMethods::PinSetTarget(TweenClip& clip, int pinIndex, engine::SceneObject* target) {
    SetPinned(clip, pinIndex, &engine::TweenData::target, target);
}

void DOExtensionMethods::PinSetToFloatVal(TweenClip& clip, int pinIndex, float value) {
    SetPinned(clip, pinIndex, &engine::TweenData::to, {value});
}

void DOExtensionMethods::PinsSetToVector(TweenClip& clip, int pinIndex, TweenValue v) {
    SetPinned(clip, pinIndex, &engine::TweenData::to, NumbersOf(v));
}

void DOExtensionMethods::PinsSetFromVector(TweenClip& clip, int pinIndex, TweenValue v) {
    SetPinned(clip, pinIndex, &engine::TweenData::from, NumbersOf(v));
}

}  // namespace ui
