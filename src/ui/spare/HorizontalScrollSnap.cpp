/*
 * Init works out where the content must lie for each item, and SetPosition picks one as the
 * target. EachStep then glides there and reports the change. A drag stops the glide; once let go,
 * a routine waits for the view to slow down and picks the nearest item.
 */
#include "ui/spare/HorizontalScrollSnap.h"

#include <cmath>

#include "engine/base/Log.h"
#include "engine/base/Maths.h"
#include "engine/scene/Time.h"
#include "ui/toolkit/UIHorizontalGridLayout.h"

namespace ui {

using engine::Vec3;

FIELDS(HorizontalScrollSnap, speed, maxScrollVelocity, minDistToSetValue, content, OnValueChanged)
METHODS(HorizontalScrollSnap, Init, SetPosition, NextItem, PreviousItem)

void HorizontalScrollSnap::Init(int startItem) {
    const auto& layout = content->Need<UIHorizontalGridLayout>();
    // Half the difference of the paddings, in whole units: 30 and 10 give 10. With cells of 200
    // and a spacing of 20 the step is 230, so the positions are 0, -230, -460.
    int uneven = static_cast<int>(std::abs(layout.padding.Left() - layout.padding.Right())) / 2;
    float step = layout.cellSize.x + layout.spacing.x + static_cast<float>(uneven);
    positions.clear();
    for (std::size_t i = 0; i < content->Children().size(); ++i) {
        positions.push_back(-step * static_cast<float>(i));
    }
    currentPosition = 0;
    SetPosition(startItem);
}

void HorizontalScrollSnap::SetPosition(int item) {
    targetPosition = item;
    // Without items there is no position to look up, so EachStep must not glide.
    isLerp = !positions.empty();
}

void HorizontalScrollSnap::Step(int items) {
    checkDragEnd.Stop();
    // Counts from the item in view, not from the target: a second call before the change aims at
    // the same item.
    int item = currentPosition + items;
    if (item >= 0 && item < static_cast<int>(positions.size())) {
        SetPosition(item);
    }
}

// Half-way between two, the later one.
int HorizontalScrollSnap::GetNearTarget(float x) const {
    int nearest = 0;
    for (int i = 1; i < static_cast<int>(positions.size()); ++i) {
        if (std::abs(x - positions[i]) <= std::abs(x - positions[nearest])) {
            nearest = i;
        }
    }
    return nearest;
}

void HorizontalScrollSnap::EachStep() {
    if (!isLerp) {
        return;
    }
    constexpr float Arrived = 0.005f;
    Vec3 place = content->Position();
    float target = positions.at(targetPosition);
    // At a speed of 7.5 and a step of 0.02 seconds it goes 0.15 of what is left. The clamp keeps a
    // long step from overshooting.
    place.x = engine::Mix(place.x, target, engine::Clamp01(speed * engine::Time::Delta()));
    content->SetPosition(place);
    float left = std::abs(target - place.x);
    isLerp = left >= Arrived;
    // The change is told once, shortly before the glide ends, and not when the target is already
    // the current item.
    if (left < minDistToSetValue && currentPosition != targetPosition) {
        currentPosition = targetPosition;
        OnValueChanged();
    }
}

void HorizontalScrollSnap::WhenDragBegins(const engine::Pointer&) {
    checkDragEnd.Stop();
    // Otherwise the glide would pull against the finger.
    isLerp = false;
}

void HorizontalScrollSnap::WhenDragEnds(const engine::Pointer&) {
    checkDragEnd.Stop();
    checkDragEnd = SnapWhenSlow().Start();
}

engine::Routine HorizontalScrollSnap::SnapWhenSlow() {
    engine::Ref<engine::ScrollView> view = Object().Get<engine::ScrollView>();
    engine::Log::Info("{0} was let go at {1}", Object().Name(), view->Velocity().x);
    // Snapping waits until the view's own motion has died down.
    while (std::abs(view->Velocity().x) > maxScrollVelocity) {
        co_await engine::EndOfStep();
    }
    SetPosition(GetNearTarget(content->Position().x));
}

}  // namespace ui
