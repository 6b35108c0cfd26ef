/*
 * Moves a content rectangle behind a view by drag, wheel, code or its own speed. Measure works out
 * afresh how the content lies in the view, so no scroll position is stored that could go stale,
 * and MoveBy makes the changes. Input handlers move the content at once. EachLateStep then either
 * learns the speed from a running drag or lets the content roll out, and reports a changed
 * position once a step.
 */
#include "engine/canvas/ScrollView.h"

#include <cmath>

#include "engine/canvas/ClipArea.h"
#include "engine/input/HitTest.h"
#include "engine/motion/Spring.h"
#include "engine/scene/Time.h"

namespace engine {

NAMES(ScrollAxes, Vertical, Horizontal, Both)
NAMES(ScrollEnds, Unrestricted, Elastic, Clamped)
FIELDS(ScrollView, axes, ends, inertia, speedKept, swingSeconds, wheelStep, content, viewport,
       changed)

namespace {

constexpr Axis BothAxes[] = {Axis::Horizontal, Axis::Vertical};

// The more one pulls, the less it gives; never more than the length of the view.
float Stretch(float pull, float view) {
    // With a view of 400, a pull of 100 shows as about 48. Small pulls give 0.55 of their length,
    // and huge ones approach 400.
    return view > 0 ? pull / (std::abs(pull) / view + 1 / 0.55f) : 0;
}

}  // namespace

void ScrollView::WhenCreated() {
    SceneObject* child = Object().Child("content");
    // A content that was set beforehand is kept; the child is only the fallback.
    if (!content && child) {
        content = child->Rect();
    }
    View().Object().GetOrAdd<ClipArea>();
}

void ScrollView::WhenDisabled() {
    dragging = false;
    velocity = {};
}

// --- where it is

bool ScrollView::Moves(Axis axis) const {
    bool vertical = axis == Axis::Vertical;
    return axes == ScrollAxes::Both || (axes == ScrollAxes::Vertical) == vertical;
}

// Without the world's placement: while a window opens, that may be scaled down to nothing.
Matrix ScrollView::ToView(const RectTransform& below) const {
    Matrix toView;
    for (const SceneObject* at = &below.Object(); at && at != &View().Object(); at = at->Parent()) {
        // Each parent is multiplied on the left, so a point goes through its own placement first
        // and the outermost last. The view's own placement is left out.
        toView = Matrix::Place(at->Position(), at->Angles(), at->Scale()) * toView;
    }
    return toView;
}

// What is smaller than the view rests in it by its pivot.
ScrollView::Side ScrollView::Measure(Axis axis) const {
    if (!content) {
        return {};
    }
    Matrix toView = ToView(*content);
    Rect inside = content->LocalRect();
    float low = Along(axis, toView.Point(inside.Min()).Flat());
    float high = Along(axis, toView.Point(inside.Max()).Flat());
    float length = high - low;
    Rect view = View().LocalRect();
    float seen = Along(axis, view.Size());
    // Moves the lower end to where it would be if the content filled the view. A content of 100 at
    // the top of a view of 400, with its pivot at the top, has its lower end 300 up; less 300 that
    // gives 0 before the view, so it counts as resting.
    low -= std::max(0.f, seen - length) * Along(axis, content->Pivot());
    // If a content of 1000 begins 150 below a view of 400, 600 are hidden and 150 of them lie
    // before it.
    return {seen, std::max(0.f, length - seen), Along(axis, view.Min()) - low};
}

float ScrollView::Side::Position() const {
    constexpr float Nothing = 0.01f;
    // Values close to an end become exactly 0 or 1, so that rounding isn't told as a new position.
    // Beyond the ends the result leaves that range: -30 of 600 gives -0.05.
    if (hidden < Nothing || std::abs(before) < Nothing) {
        return 0;
    }
    return std::abs(before - hidden) < Nothing ? 1 : before / hidden;
}

float ScrollView::Side::WayBack() const {
    // Signed so that MoveBy can take it as it is: moving the content by some way lowers `before`
    // by the same. With 600 hidden, 620 before gives 20, and -30 gives -30.
    return before - std::clamp(before, 0.f, hidden);
}

Vec2 ScrollView::Position() const {
    return {Measure(Axis::Horizontal).Position(), Measure(Axis::Vertical).Position()};
}

void ScrollView::SetPosition(Vec2 position) {
    for (Axis axis : BothAxes) {
        if (Moves(axis)) {
            SetPosition(axis, Along(axis, position));
        }
    }
}

void ScrollView::SetPosition(Axis axis, float position) {
    Side side = Measure(axis);
    // From 150 of 600 to position 0.5 the content moves by -150, which brings 300 before the view.
    // The position isn't clamped here.
    MoveBy(axis, side.before - position * side.hidden);
    // Otherwise the content would roll on from the place just set.
    Along(axis, velocity) = 0;
}

Tween ScrollView::ScrollTo(Vec2 position, float seconds) {
    return Tween::Change(
        this, [this] { return Position(); }, [this](Vec2 now) { SetPosition(now); }, position,
        seconds);
}

Vec2 ScrollView::PositionOf(const RectTransform& element) const {
    Vec2 away =
        ToView(element).Point(element.LocalRect().Centre()).Flat() - View().LocalRect().Centre();
    Vec2 position = Position();
    for (Axis axis : BothAxes) {
        Side side = Measure(axis);
        if (Moves(axis) && side.hidden > 0) {
            // Works on a copy and moves nothing. With 100 of 600 before the view, an element 200
            // above the middle needs 300, so the position is 0.5. An axis that can't scroll keeps
            // its present position.
            side.before += Along(axis, away);
            side.before -= ends == ScrollEnds::Unrestricted ? 0 : side.WayBack();
            Along(axis, position) = side.Position();
        }
    }
    return position;
}

void ScrollView::MoveBy(Axis axis, float way) {
    if (content && way != 0) {
        Vec2 place = content->AnchoredPosition();
        Along(axis, place) += way;
        content->SetAnchoredPosition(place);
    }
}

// --- how a person moves it

bool ScrollView::WantsDrag(const Pointer& pointer) const {
    Vec2 way = pointer.place - pointer.pressedPlace;
    // Equal ways count as vertical. Content that fits its view refuses the drag unless its ends
    // are unrestricted.
    Axis axis = std::abs(way.x) > std::abs(way.y) ? Axis::Horizontal : Axis::Vertical;
    return Moves(axis) && (ends == ScrollEnds::Unrestricted || Measure(axis).hidden > 0);
}

void ScrollView::WhenDragPossible(const Pointer&) {
    // Rolling ends here already, even if no drag follows.
    velocity = {};
}

void ScrollView::WhenDragBegins(const Pointer& pointer) {
    if (content) {
        dragging = true;
        dragStart = PlaceOn(View(), pointer.place);
        // A drag is always reckoned from these starting places, not from the last step. So the
        // shortening beyond an end isn't applied again to its own result.
        contentStart = lastPlace = content->AnchoredPosition();
    }
}

void ScrollView::WhenDragged(const Pointer& pointer) {
    if (!dragging || !content) {
        return;
    }
    Vec2 place = contentStart + PlaceOn(View(), pointer.place) - dragStart;
    for (Axis axis : BothAxes) {
        if (Moves(axis)) {
            DragTo(axis, Along(axis, place));
        }
    }
}

void ScrollView::DragTo(Axis axis, float place) {
    // The content first follows the pointer fully, and only then is it measured how far that went
    // beyond an end. Elastic ends take back all but the stretch: of 100 beyond in a view of 400,
    // about 52 are undone and 48 stay.
    MoveBy(axis, place - Along(axis, content->AnchoredPosition()));
    Side side = Measure(axis);
    if (ends == ScrollEnds::Clamped) {
        MoveBy(axis, side.WayBack());
    } else if (ends == ScrollEnds::Elastic) {
        MoveBy(axis, side.WayBack() - Stretch(side.WayBack(), side.view));
    }
}

void ScrollView::WhenDragEnds(const Pointer&) {
    dragging = false;
}

void ScrollView::WhenWheelTurned(Vec2 turned) {
    // With both axes free the wheel moves the vertical one. A view that only scrolls sideways
    // takes both directions of the wheel.
    Axis axis = Moves(Axis::Vertical) ? Axis::Vertical : Axis::Horizontal;
    float notches = axis == Axis::Vertical ? -turned.y : turned.y - turned.x;
    MoveBy(axis, notches * wheelStep);
    if (ends != ScrollEnds::Unrestricted) {
        MoveBy(axis, Measure(axis).WayBack());
    }
    velocity = {};
}

// --- how it moves by itself

void ScrollView::EachLateStep() {
    if (!content) {
        return;
    }
    if (dragging) {
        // Taken from the content, not the pointer, so it includes what the ends held back. Each
        // step counts for 0.3 only, which evens out jerks; holding still before letting go makes
        // the speed fade.
        Vec2 speed = (content->AnchoredPosition() - lastPlace) / Time::RealDelta();
        velocity = inertia ? Mix(velocity, speed, 0.3f) : Vec2();
    } else {
        RollOut(Axis::Horizontal);
        RollOut(Axis::Vertical);
    }
    lastPlace = content->AnchoredPosition();
    Vec2 position = Position();
    if (position != toldPosition) {
        // Noted before the event, so that a listener who scrolls again is compared with the
        // position it was told.
        toldPosition = position;
        changed(position);
    }
}

void ScrollView::RollOut(Axis axis) {
    if (!Moves(axis)) {
        return;
    }
    float& speed = Along(axis, velocity);
    float back = ends == ScrollEnds::Unrestricted ? 0 : Measure(axis).WayBack();
    if (back != 0 && ends == ScrollEnds::Elastic) {
        // The spring starts with the speed the content has, so content that rolls over an end runs
        // on a little and swings back without a jolt.
        Spring<float> spring{0, speed, swingSeconds};
        float way = spring.Follow(back, Time::RealDelta());
        // Both must be small: a fast pass through the end isn't an arrival. The last bit is then
        // moved in full, so the content lies exactly at the end.
        bool arrived = std::abs(back - way) < 0.5f && std::abs(spring.speed) < 20;
        speed = arrived ? 0 : spring.speed;
        MoveBy(axis, arrived ? back : way);
    } else if (back != 0 || speed != 0) {
        // The power makes the loss depend on time and not on the number of steps: with 0.135 kept,
        // 1000 units a second become about 367 after half a second. Below 1 the speed is set to
        // zero, as it would never get there by itself.
        speed *= std::pow(speedKept, Time::RealDelta());
        speed = std::abs(speed) < 1 ? 0 : speed;
        MoveBy(axis, speed * Time::RealDelta());
        // Elastic content may pass the end here; the spring takes it from the next step on.
        if (float beyond = Measure(axis).WayBack(); beyond != 0 && ends == ScrollEnds::Clamped) {
            MoveBy(axis, beyond);
            speed = 0;
        }
    }
}

}  // namespace engine
