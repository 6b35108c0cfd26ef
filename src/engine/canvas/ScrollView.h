#pragma once

#include "engine/base/Event.h"
#include "engine/canvas/Graphic.h"
#include "engine/input/Pointer.h"
#include "engine/motion/Tween.h"
#include "engine/scene/SceneObject.h"

namespace engine {

enum class ScrollAxes { Vertical, Horizontal, Both };
// What happens at the ends of the content: it goes on, or gives a little and swings back, or stops.
enum class ScrollEnds { Unrestricted, Elastic, Clamped };

// Shows a part of something larger, which a person moves by dragging or with the wheel:
//
//     friends: ScrollView, size 600 400
//       content: VerticalLayout, at top, across 0, pivot top
//         + ContentFitter Height
//
// A drag across its axis goes to whoever takes drags above it.
class ScrollView : public Graphic, public TakesDrag, public TakesWheel {
    REFLECTED(Graphic)

    ScrollAxes axes = ScrollAxes::Vertical;
    ScrollEnds ends = ScrollEnds::Elastic;
    bool inertia = true;
    float speedKept = 0.135f;   // of its speed, after a second of rolling out
    float swingSeconds = 0.1f;  // in which it comes back from beyond an end
    float wheelStep = 90;       // units a notch

    // What is moved: its child "content" unless told.
    Ref<RectTransform> content;
    // What it is seen through, if that isn't the whole element.
    Ref<RectTransform> viewport;

    // The new position, whoever has moved it.
    Event<Vec2> changed;

    // From 0, 0 at the lower left end to 1, 1 at the upper right one.
    Vec2 Position() const;
    void SetPosition(Vec2 position);
    void SetPosition(Axis axis, float position);
    Tween ScrollTo(Vec2 position, float seconds);
    // At which an element of the content lies in the middle, as far as the ends allow.
    Vec2 PositionOf(const RectTransform& element) const;

    // Units a second; how fast it rolls out.
    Vec2 Velocity() const { return velocity; }
    void SetVelocity(Vec2 speed) { velocity = speed; }

    void WhenCreated() override;
    void WhenStarted() override { toldPosition = Position(); }
    void WhenDisabled() override;
    void EachLateStep() override;

    bool WantsDrag(const Pointer& pointer) const override;
    void WhenDragPossible(const Pointer& pointer) override;
    void WhenDragBegins(const Pointer& pointer) override;
    void WhenDragged(const Pointer& pointer) override;
    void WhenDragEnds(const Pointer& pointer) override;
    void WhenWheelTurned(Vec2 turned) override;

private:
    // One axis, in the view's units.
    struct Side {
        float view = 0;    // how much is seen
        float hidden = 0;  // how much isn't
        float before =
            0;  // how much of that lies before the view: from 0 to `hidden`, but for the swing

        float Position() const;
        float WayBack() const;  // into those bounds
    };

    bool Moves(Axis axis) const;
    Matrix ToView(const RectTransform& below) const;
    Side Measure(Axis axis) const;
    void MoveBy(Axis axis, float way);
    void DragTo(Axis axis, float place);
    void RollOut(Axis axis);
    RectTransform& View() const { return viewport ? *viewport : *Object().Rect(); }

    bool dragging = false;
    Vec2 dragStart;     // of the pointer, in the view's units
    Vec2 contentStart;  // of the content when the drag began
    Vec2 velocity;
    Vec2 lastPlace;  // of the content in the step before
    Vec2 toldPosition;
};

}  // namespace engine
