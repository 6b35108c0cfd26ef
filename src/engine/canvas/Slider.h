#pragma once

#include "engine/base/Event.h"
#include "engine/base/Vector.h"
#include "engine/canvas/Control.h"
#include "engine/input/Pointer.h"

namespace engine {

// A value between two ends. Its child "knob" stands at it, its child "bar" reaches up to it:
//
//     volume: Image bar-small-track, size 400 40
//       + Slider SetVolume, highest 10, whole
//       bar: Image bar-small-fill, fill
//       knob: Image slider-knob, size 72
//
// One that isn't interactable shows progress.
class Slider : public Control, public TakesClick, public TakesDrag {
    REFLECTED(Control)

    // With the new value, also when code has set it.
    Event<float> changed;

    float Value() const { return value; }
    void SetValue(float value);
    float Lowest() const { return lowest; }
    float Highest() const { return highest; }
    void SetEnds(float lowest, float highest);
    // How far along it is, from 0 to 1.
    float Part() const;

    void WhenRead() override { ShowValue(); }

    void WhenClicked(const Pointer& pointer) override;
    bool WantsDrag(const Pointer& pointer) const override;
    void WhenDragBegins(const Pointer& pointer) override;
    void WhenDragged(const Pointer& pointer) override;

private:
    float PartAt(Vec2 screenPlace) const;
    void SetPart(float part);
    void ShowValue();

    float value = 0;
    float lowest = 0;
    float highest = 1;
    bool whole = false;    // whole numbers alone
    bool upright = false;  // from the bottom to the top
    float grip = 0;        // from where it is held to the knob's middle
};

}  // namespace engine
